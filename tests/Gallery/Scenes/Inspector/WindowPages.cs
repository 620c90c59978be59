/*
 * Shows windows that lie over other content: a help text and a question that replace a page, and a
 * movable window over the running game. The popup scene opens both through FullWindow, the second
 * after the first is closed. The game scene builds the main screen and then adds a page that draws
 * the window for as long as _isOpen is set.
 */
using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.Inspector;

/// <summary>A help text and a question in place of the page.</summary>
internal sealed class InspectorPopupsScene : InspectorScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new Step("help", () => World.TapGui("What are boosters?")),
        new Step("question", () =>
        {
            // The help opened by the step before is still in the way, so it is closed before the
            // button on the page is tapped.
            World.TapGui("OK");
            World.TapGui("Start over");
        }),
    ];

    public override void Inspect()
    {
        "Boosters".DuvoLabel().Write();
        FullWindow.DocumentationClickOpen("A booster raises a value for a while.\nSeveral of one kind multiply.", "What are boosters?");
        Nl();
        // Nl passes on the result of Click, so the question opens in the draw that handles the
        // tap. Its action is empty, so agreeing changes nothing.
        if ("Start over".DuvoLabel().Click().Nl())
            FullWindow.AreYouSureOpen(() => { }, "Start over?", "All progress of this player will be lost.");
    }
}

/// <summary>The window that can be moved, over the running game.</summary>
internal sealed class InspectorWindowScene : MainScreenScene, IDUVO
{
    private readonly GameView.Window _window = new(1);
    private bool _isOpen = true;
    private bool _fast = true;
    private int _coins = 250;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("move it", () => World.Drag(new Vector2(300, 1790), new Vector2(600, 1300))),
        new Step("open a popup under it", () => Game.Open(ViewType.ExitGamePopupView)),
        new Step("close it", () => _isOpen = false),
    ];

    public void Inspect()
    {
        "Coins".DuvoLabel(90).Edit(ref _coins).Nl();
        "Give".DuvoLabel().Click().Nl();
        "Fast".DuvoLabel().ToggleIcon(ref _fast).Nl();
    }

    protected override void Build()
    {
        // Comes first, so that the page is added to the root after whatever the base scene puts
        // there.
        base.Build();
        World.Root.AddChild(new GuiPage(() =>
        {
            // Read at each draw, so the closing step has just to clear the field. The page stays
            // in the tree and draws nothing.
            if (_isOpen) _window.Render(this, "Cheats");
        }));
    }
}
