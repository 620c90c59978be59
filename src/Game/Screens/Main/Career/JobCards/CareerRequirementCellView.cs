namespace Game.Screens.Main.Career.JobCards;

/// <summary>One requirement of a job, with a tick if it is met and a cross if not.</summary>
public sealed class CareerRequirementCellView(string icon) : InnerView<double>
{
    private readonly ValueWell _well = new(icon, height: 60);

    public override void Fill(double amount)
    {
        base.Fill(amount);
        _well.Text = amount.ToShortOxaString();
    }

    public void SetAvailable(bool isMet)
    {
        _well.IsMet = isMet;
        _well.Label.Color = isMet ? Palette.White : Palette.Bad;
    }

    protected override GameObject Layout() => _well;
}
