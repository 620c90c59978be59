namespace Game.Screens.Features.PhotoFeed.StoryRows;

/// <summary>What the neighbour says to the player's answer.</summary>
public sealed class ReactionView : InnerViewGeneric<ReactionView.ReactionViewData>
{
    private const float PortraitSize = 116;

    private readonly PortraitView _portraitView = new();
    private readonly Speech _reply = new(tail: TailSide.Left)
    {
        Place = Place.Grow(),
        Label = { Style = Style.Speech with { Size = Style.RowTitle.Size } },
    };

    private PortraitFrame _portraitFrame = null!;

    public Tween PlayAppearAnimation() => GameObject.SlideIn();

    public Tween ShowPortrait() => _portraitFrame.GameObject.PopUp();

    protected override GameObject Layout() => new Row
    {
        Name = "Reaction",
        Padding = (178, 0, 0, 14),
        Children =
        [
            _portraitFrame = new PortraitFrame(PortraitSize)
            {
                Place = Place.Centre(PortraitSize, PortraitSize, x: -424, y: 7).Floating(), Children = [_portraitView],
            },
            _reply,
        ],
    };

    protected override void FillInternal(ReactionViewData data, ViewContext context)
    {
        _reply.Label.Text = LocalizationUtils.GetLocalizedString(data.ReplyLocalizationId);
        (_portraitFrame.Active, _portraitFrame.GameObject.Scale) = (data.PortraitData is not null, Vector2.Zero);
        if (data.PortraitData is { } portrait) _portraitView.Fill(portrait, context);
    }

    /// <summary>The reply's text key, and who gives it.</summary>
    public sealed record ReactionViewData(string ReplyLocalizationId, PortraitData? PortraitData);
}
