using Game.Screens.Features.AdCharges;
using Game.Screens.Features.PhotoFeed.StoryRows;

namespace Game.Screens.Features.PhotoFeed;

partial class WoolbookStoryTypedView
{
    private const float Margin = 40;
    private const float RowGap = 26;
    private const float TextLeft = 266;
    private const float CountersTop = 36;

    private readonly Image _background = new() { Name = "Background", Place = Place.Top(0, Screen.MinCanvasHeight) };
    private readonly SquareButton _closeButton = SquareButton.CloseScreen();
    private readonly Counter _coins = Amount("Coins", "coin", Palette.Money, left: 38);
    private readonly Counter _crystals = Amount("Crystals", "crystal", Palette.White, left: 276);
    private readonly Photograph _portraitView = new(margin: 13) { Place = Place.At(126, 58, 216, 226), Tilt = 5 };
    private readonly Label _followerName = new(Style.PaperTitle.OneLine.In(Palette.PaperSecond)) { Place = Line(24, 48) };
    private readonly Label _hashtag = new(Style.Strong.OneLine.In(Palette.PaperLink)) { Place = Line(70, 44) };
    private readonly Label _question = new(Style.PaperHeading.Top with { LineHeight = 1.2f }) { Name = "Question", Place = Line(130, 168) };
    private readonly Image _timeProgress = new(Sprite.White)
    {
        Place = Place.Bottom(0, 8, sides: RowGap),
        Color = Palette.Tape,
        Fit = ImageFit.Stretch,
        FillMethod = FillMethod.FromLeft,
        FillAmount = 0,
    };

    private readonly CellList<ActionView> _actionViews = new(() => new()) { Components = [new Column { Gap = RowGap }] };
    private readonly ReactionView _reaction = new() { Active = false };
    private readonly RewardView _rewards = new() { Active = false };
    private GameObject _dialog = null!;

    protected override GameObject Layout() => new("Story")
    {
        Children =
        [
            _background,
            Card.Sheet(Place.Inset(top: 980)),
            _dialog = new GameObject("Dialog")
            {
                Children =
                [
                    new ScrollList(gap: 20)
                    {
                        Place = Place.Inset(top: 1108),
                        Items = { Padding = (Margin, Space.XL, Margin, Space.L) },
                        Children = [_actionViews, _reaction, _rewards],
                    },
                    Post(),
                ],
            },
            _coins,
            _crystals,
            Nested(new AdChargeView { Place = Place.TopLeft(830, CountersTop, AdChargeView.Width, Counter.Height) }),
            _closeButton,
        ],
    };

    private static Counter Amount(string name, string icon, Color color, float left) =>
        new(icon, color) { Name = name, Place = Place.TopLeft(left, CountersTop, 214, Counter.Height) };

    private static Place Line(float y, float height) => Place.TopLeft(TextLeft, y, 700, height);

    private Paper Post() => new(corner: 26)
    {
        Name = "Post",
        Place = Place.Top(790, 318, sides: Margin),
        Children =
        [
            new Tape(-28) { Place = Place.At(966, 6, 110, 36) },
            _portraitView,
            new Tape(2) { Place = Place.At(118, -50, 104, 32) },
            _followerName,
            _hashtag,
            _question,
            _timeProgress,
        ],
    };
}
