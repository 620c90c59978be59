namespace Game.Screens.Features.PhotoFeed.Wall;

/// <summary>The posts with unanswered stories, or a placeholder if there are none.</summary>
public sealed class WoolBookHistoryList() : ListFillerBase<WoolBookHistoryListCell>(() => new())
{
    private static readonly float[] Tilts = [1.1f, -0.9f, -0.8f, 1.2f];

    private readonly Label _heading = new(Texts.UiFeedWaiting, Style.RowText.OneLine.Centred) { Place = Place.Top(0, 46) };
    private readonly ScrollList _posts = new(columns: 2, gap: Space.L)
    {
        Place = Place.Inset(top: 54),
        Items = { Padding = (0, Space.M, 0, Space.XL) },
    };

    private GameObject _noStoriesContent = null!;

    [Inject] private IStoriesService Stories { get; set; } = null!;

    public void ScrollToTop() => _posts.JumpTo(0);

    protected override GameObject Layout()
    {
        Content = _posts.Items;
        ((Grid)_posts.Items).RowGap = 30;
        _noStoriesContent = new Box(Palette.Plum900.WithAlpha(0.6f), Radius.Speech)
        {
            Name = "NoStories",
            Place = Place.TopCentre(68, 668),
            Components = [new Column { Padding = Space.L, Gap = Space.XS }],
            Children =
            [
                new Image("scenes/empty_wall") { Place = Place.Sized(height: 206) },
                new Label(Texts.UiFeedEmpty.Heading(), Style.RowTitle.Centred),
                new Label(Texts.UiFeedEmpty.BelowHeading(), Style.Message.In(Palette.Mist)),
            ],
        };
        return new("Stories") { Children = [_heading, _posts, _noStoriesContent] };
    }

    protected override void FillInternal(ViewContext context)
    {
        LateUpdateBind(Stories.Version);
        LateUpdateReaction(() =>
        {
            this.Show(Stories.GetUnlockedStories(), context);
            foreach (var (index, post) in Instances.Index()) post.GameObject.Rotation = Tilts[index % Tilts.Length];
            _heading.Active = Count > 0;
            _noStoriesContent.Active = Count == 0;
        });
    }
}
