namespace Game.Ui.Sprites;

/// <summary>The picture at the top of a card, and the fill of the frame below it.</summary>
public sealed record FrameSprites(Sprite Header, Gradient Frame);

/// <summary>The frames of the tiers, lowest first: paper, cardboard, enamel, gold and velvet.</summary>
public static class FrameSpritesByTierCollection
{
    public static IReadOnlyList<FrameSprites> SpritesByTier { get; } =
    [
        new(Sprite.Get("frames/goal_0"), Fills.PaperFrame),
        new(Sprite.Get("frames/goal_1"), Fills.CardboardFrame),
        new(Sprite.Get("frames/goal_2"), Fills.EnamelFrame),
        new(Sprite.Get("frames/goal_3"), Fills.GoldFrame),
        new(Sprite.Get("frames/goal_4"), Fills.VelvetFrame),
    ];
}
