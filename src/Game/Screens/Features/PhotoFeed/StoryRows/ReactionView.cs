using Game.Screens.Main.Characters;

namespace Game.Screens.Features.PhotoFeed.StoryRows;

/// <summary>The neighbour's reaction to the player's answer.</summary>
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
        _reply.Label.Words = new LocalizationConst(data.ReplyLocalizationId);
        _portraitFrame.Active = data.PortraitData is not null;
        _portraitFrame.GameObject.Scale = Vector2.Zero;
        if (data.PortraitData is { } portrait) _portraitView.Fill(portrait, context);
    }

    /// <summary>The text key of the reaction, and the neighbour's portrait.</summary>
    public sealed record ReactionViewData(string ReplyLocalizationId, PortraitData? PortraitData);
}
