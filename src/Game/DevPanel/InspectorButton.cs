namespace Game.DevPanel;

/// <summary>The tab at the left edge of the screen, beside the controls of all windows, that opens the developer panel.</summary>
public sealed partial class InspectorButton : GameBehaviour
{
    private const float Width = 50;
    private const float Height = 90;

    private readonly Button _cheatButton = new();

    protected override GameObject Layout() => new("Inspector")
    {
        Place = Place.BottomLeft(0, 788, Width, Height),
        Components = [new Box(Palette.TapeDark, new Corners(0, Radius.Well, Radius.Well, 0)), _cheatButton],
        Children = [new Icon("inspector/Debug", Width) { Place = Place.Centre(Width * 0.8f, Width * 0.8f) }],
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        TwLog.LogHandler.SavingLogs = true;
        BindClick(_cheatButton, () => Singleton.Try<OxaInspector>(panel => panel.ShowInspector = true));
    }
}
