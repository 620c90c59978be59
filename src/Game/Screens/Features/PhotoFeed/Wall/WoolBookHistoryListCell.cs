using Game.Screens.Main.Characters;

namespace Game.Screens.Features.PhotoFeed.Wall;

/// <summary>A neighbour's post on the wall, with the button that opens their story.</summary>
public sealed class WoolBookHistoryListCell : InnerViewGeneric<StoryEventPrototype>
{
    private const string WideEnding = "_wide";
    private static readonly Place WidePortrait = Place.Fill, SquarePortrait = Place.Centre(436, 436);

    private readonly PortraitView _portrait = new();
    private readonly Label _name = new(Style.PaperTitle.OneLine.Centred) { Place = Place.Top(332, 50, sides: Space.L) };
    private readonly Label _hashtag = new(Style.Strong.OneLine.Centred.In(Palette.PaperLink)) { Place = Place.Top(376, 44, Space.L) };
    private readonly ActionButton _showStoryButton = new(ButtonType.Action, Texts.UiFeedAnswer, ButtonSize.S)
    {
        Name = "Answer",
        Place = Place.TopCentre(432, 280, 84),
    };

    protected override GameObject Layout() => new("Post")
    {
        Place = Place.Sized(height: 540),
        Components = [new Paper()],
        Children =
        [
            new GameObject("Photo") { Place = Place.Top(20, 304, sides: 20), Components = [new Mask(14)], Children = [_portrait] },
            _name,
            _hashtag,
            _showStoryButton,
            new Tape(-2) { Place = Place.TopCentre(-16, 128, 36) },
        ],
    };

    protected override void FillInternal(StoryEventPrototype story, ViewContext context)
    {
        _name.Text = story.AuthorName();
        // A sequel by the same neighbour replaces an answered story. The hashtag shows that it is a new one.
        _hashtag.Text = story.HashtagText();
        ShowPortrait(story.GetPortraitData(), context);
        BindClick(_showStoryButton, () => ViewService.Show(
            new WoolbookStoryTypedView.Data(story) { OpenType = WoolbookStoryTypedView.OpenType.Woolsnap, InitiatedByPlayerInput = true }));
    }

    /// <summary>Shows the wide version of a portrait if there is one, otherwise the square one cropped to the frame.</summary>
    private void ShowPortrait(PortraitData portrait, ViewContext context)
    {
        var wide = portrait.OverrideSprite + WideEnding;
        var hasWide = !portrait.IsRandom && AssetLoader.Exists<Sprite>(wide);
        _portrait.Place = hasWide ? WidePortrait : SquarePortrait;
        _portrait.Fill(hasWide ? portrait with { OverrideSprite = wide } : portrait, context);
    }
}
