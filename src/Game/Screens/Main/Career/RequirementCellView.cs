namespace Game.Screens.Main.Career;

/// <summary>A job that something asks for, on a well across its place, with a tick or a cross at the end.</summary>
public sealed class RequirementCellView : InnerView<string>
{
    private readonly ValueWell _well = new("career", height: 62) { Place = Place.Sized(height: 62), Label = { Place = Place.Grow() } };

    public override void Fill(string text)
    {
        base.Fill(text);
        _well.Text = text;
    }

    public void SetAvailable(bool isMet) => _well.IsMet = isMet;

    protected override GameObject Layout() => _well;
}
