using static Game.Tutorial.TutorialViewAnchorType;

namespace Game.Tutorial.Overlay;

/// <summary>The position of the guide, and her largest scale.</summary>
/// <param name="Y">The height of the speech on the canvas if nothing is highlighted; otherwise it is placed next to the highlight.</param>
public readonly record struct GuideAnchor(float X, float Y, float Scale = 1.12f);

/// <summary>The positions of the guide that the tutorial table can name.</summary>
public static class AnchorsView
{
    private const float BesideHero = 215, Left = 400, Middle = 540, Right = 650, FarRight = 820;
    private const float Floor = 240, Low = 420, Half = 700, High = 960;

    private static readonly Dictionary<TutorialViewAnchorType, GuideAnchor> Slots = new()
    {
        [step1] = new(BesideHero, Floor, 0.9f),
        [step4] = new(BesideHero, Low, 0.9f),
        [step5] = new(BesideHero, Half, 0.9f),
        [step7] = new(BesideHero, High, 0.9f),
        [step8] = new(Left, Floor),
        [step10] = new(Left, Low),
        [step12] = new(Left, Half),
        [step14] = new(Left, High),
        [step15] = new(Middle, Floor),
        [step18] = new(Middle, Low),
        [step19] = new(Middle, Half),
        [step19_1] = new(Middle, High),
        [step22] = new(Right, Floor, 1.2f),
        [step25] = new(Right, Low, 1.2f),
        [step26] = new(Right, Half, 1.2f),
        [step29] = new(Right, High, 1.2f),
        [step35] = new(FarRight, Floor, 0.9f),
        [step36] = new(FarRight, Low, 0.9f),
        [step38] = new(FarRight, Half, 0.9f),
        [stepDoc] = new(FarRight, High, 0.9f),
    };

    /// <summary>Returns the middle of the screen, with a warning in the log, for a type without a position.</summary>
    public static GuideAnchor Get(TutorialViewAnchorType type)
    {
        if (Slots.TryGetValue(type, out var anchor)) return anchor;
        Log.Warning($"No tutorial anchor with type {type}");
        return new(Middle, Half);
    }
}
