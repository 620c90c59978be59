namespace Game.Screens.Main.Career.JobCards;

/// <summary>Base of the cards for the next and the current job: mascot, name, wage and cost in health.</summary>
public abstract class JobCard(TextStyle nameStyle, float wellHeight) : InnerViewGeneric<JobPrototype>
{
    protected PictureTile Mascot { get; } = new(margin: 10) { HasHalo = false };
    protected Label NameText { get; } = new(nameStyle.OneLine.Left) { Name = "Name" };
    protected ValueWell Wage { get; } = new("coin", color: Palette.Money, height: wellHeight) { Name = "Wage" };
    protected ValueWell HealthCost { get; } = new("health_down", color: Palette.Bad, height: wellHeight) { Name = "HealthCost" };

    [Inject] protected IPlayerService Player { get; private set; } = null!;

    protected override void FillInternal(JobPrototype job, ViewContext context)
    {
        var wage = job.BaseMoneyIncome.ValuePerHour();
        Mascot.Picture.Key = job.Key;
        NameText.Words = new LocalizationConst(job.Name);
        Wage.Text = Captioned(Texts.ScreenCareerMoneytimebase, $"{wage.ToShortOxaString()}/{Const.Units.Time.HOURS}");
        HealthCost.Active = job.HealthDeclineRate != 0;
        // A higher level has more health, of which the job then costs a smaller part.
        Subscribe(Player.Level, _ => ShowHealthCost(job));
    }

    protected virtual string Captioned(LocalizationConst caption, string rate) => rate;

    private void ShowHealthCost(JobPrototype job)
    {
        var percent = job.HealthDeclineRate.PercentPerHour(Player.HealthStat.GetMaxValue()).ToPercentOxaString();
        HealthCost.Text = Captioned(Texts.ScreenCareerHealthdeclinerate, $"{percent}%/{Const.Units.Time.HOURS}");
    }
}

/// <summary>The card of the current job.</summary>
public sealed class CareerJobCurrentCellView() : JobCard(Style.CardTitle, wellHeight: 54)
{
    protected override GameObject Layout()
    {
        Mascot.Place = Place.TopLeft(Space.XS, 20, 112, 112);
        NameText.Place = Place.TopLeft(142, 20, 760, 56);
        return new("CurrentJob")
        {
            Place = Place.Sized(height: 152),
            Children = [Mascot, NameText, new Row { Place = Place.TopLeft(140, 78, 772, 54), Gap = 14, Children = [Wage, HealthCost] }],
        };
    }

    protected override string Captioned(LocalizationConst caption, string rate) =>
        $"{Texts.UiCaption.F(caption.Text).Colored(Palette.Mist)} {rate}";
}
