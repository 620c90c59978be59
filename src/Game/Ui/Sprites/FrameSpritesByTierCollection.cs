namespace Game.Ui.Sprites;

/// <summary>The picture on a card's head, and the fill of the frame below it.</summary>
public sealed record FrameSprites(Sprite Header, Gradient Frame);

/// <summary>The materials of the tiers, lowest first: paper, cardboard, enamel, gold and velvet.</summary>
public static class FrameSpritesByTierCollection
{
    public static IReadOnlyList<FrameSprites> SpritesByTier { get; } =
    [
        new(Sprite.Get("frames/goal_0"), Fills.Of(0xF3C07C, 0xC98A50)),
        new(Sprite.Get("frames/goal_1"), Fills.Of(0xD09460, 0x9F6444)),
        new(Sprite.Get("frames/goal_2"), Fills.Of(0x4F8FEF, 0x2A55B8)),
        new(Sprite.Get("frames/goal_3"), Fills.Of(0xFFC62C, 0xE08A14)),
        new(Sprite.Get("frames/goal_4"), Fills.Of(0xCC2A62, 0x86144E)),
    ];
}
