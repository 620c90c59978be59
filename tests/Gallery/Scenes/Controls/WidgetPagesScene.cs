/*
 * Gives widgets a place in a small scene so that their developer pages can be opened. Build
 * creates the objects, attaches the widgets as components and leaves the rest to the base class.
 * InspectSections lists the widgets under section names, and the steps reach those sections by the
 * same names, some with a button to press as well.
 */
using Game.Screens.Features.CrossPromotion;
using Gallery.Scenes.Library;

namespace Gallery.Scenes.Controls;

/// <summary>The developer pages of widgets that no open window leads to.</summary>
internal sealed class WidgetPagesScene : PagesScene
{
    private readonly MoodTable _moods = new();
    private readonly SpritesDictionaryScriptableObject _pictures = new(
        ("iap.offer.1", Sprite.Get("icons/coin")), ("iap.offer.2", Sprite.Get("icons/crystal")));
    private readonly RigLoopsAnimations _loops = new()
    {
        Start = "start",
        End = "end",
        Loops = new("idle"),
        Actions = new("hit"),
        ActionsKeyed = { ["tap"] = new("hit") },
    };
    private readonly ScrollRectangleEventHandler _drags = new();
    private readonly ElementFadeInAnimation _fade = new();
    private readonly ElementPositionAppearAnimation _slide = new();
    private readonly CanvasNotchOffset _notch = new();
    private readonly CrossPromoRewardAnimationController _delivery = new();
    private readonly LocalizeRichLabel _words = new(Texts.UiButtonYes) { Suffix = "!" };
    /// <summary>
    /// This and the next field need objects that Build makes, so they stay null until then and must
    /// not be inspected earlier.
    /// </summary>
    private AppearHideFromTarget _banner = null!;
    private BlurRevealAnimation _reveal = null!;

    /// <summary>
    /// The first argument has to match a name in InspectSections, so a section is renamed in both
    /// places.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        .. Page("Tables"), .. Page("Puppet", "Random Action"), .. Page("Banner", "Jump To Show"), .. Page("Appearing"), .. Page("Screen"),
        .. Page("Delivery", "Set Initial Position"), .. Page("Words"),
    ];

    protected override void InspectSections()
    {
        Section("Tables", _moods, _pictures);
        Section("Puppet", _loops);
        Section("Banner", _banner);
        Section("Appearing", _reveal, _fade, _slide);
        Section("Screen", _notch, _drags);
        Section("Delivery", _delivery);
        Section("Words", _words);
    }

    /// <summary>
    /// The base class builds last, when the widgets are on their objects and the two late fields
    /// are set, so pages drawn from then on find them.
    /// </summary>
    protected override void Build()
    {
        var (hidden, shown) = (new GameObject("Hidden"), new GameObject("Shown"));
        var content = new Group();
        _banner = new AppearHideFromTarget(hidden, shown);
        _reveal = new BlurRevealAnimation(content);
        Show(
            hidden, shown, new GameObject("Content") { Components = [content] }, _reveal, _delivery,
            new Puppet("drone") { Name = "Drone", Place = Place.Centre(496, 384), Components = [_loops] },
            new Box(Palette.Tape) { Name = "Banner", Place = Place.Top(0, 100), Components = [_banner] },
            new ScrollView { Name = "List", Components = [_drags] },
            new GameObject("Faded") { Components = [_fade] }, new GameObject("Sliding") { Components = [_slide] },
            new GameObject("SafeArea") { Components = [_notch] }, new Label(Style.Body) { Components = [_words] });
        base.Build();
    }

    /// <summary>
    /// Draws its label every time but its pages just while the section is entered; otherwise it
    /// returns before it touches them.
    /// </summary>
    private static void Section(string name, params IDUVO[] pages)
    {
        if (!name.DuvoLabel().IsEntered().Nl()) return;
        foreach (var page in pages) page.Nested_Inspect().Nl();
    }

    /// <summary>
    /// The sprites are matched by position. The null holds the second place open, so that the later
    /// ones do not move up, and leaves that entry without a sprite.
    /// </summary>
    private sealed class MoodTable() : EnumeratedAssetBase<HappinessType, Sprite>(
        Sprite.Get("icons/happiness"), null, Sprite.Get("icons/happiness_max"), Sprite.Get("icons/happiness_50"));
}
