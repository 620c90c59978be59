namespace Game.Screens.Main.Career.JobCards;

/// <summary>An amount that a job asks for, with a tick or a cross.</summary>
public sealed class CareerRequirementCellView(string icon) : InnerView<double>
{
    private readonly ValueWell _well = new(icon, height: 60);

    public override void Fill(double amount)
    {
        base.Fill(amount);
        _well.Text = amount.ToShortOxaString();
    }

    public void SetAvailable(bool isMet) => (_well.IsMet, _well.Label.Color) = (isMet, isMet ? Palette.White : Palette.Bad);

    protected override GameObject Layout() => _well;
}
