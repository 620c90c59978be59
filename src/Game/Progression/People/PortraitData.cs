namespace Game.Progression.People;

/// <summary>A person's portrait: either layers that were drawn at random, or the one picture <see cref="OverrideSprite"/>.</summary>
public sealed record PortraitData
{
    public string HeadId { get; init; } = "head.fallback";

    public HaircutData HaircutData { get; init; } = new();

    public string GlassesId { get; init; } = "glasses.fallback";

    public string BackgroundId { get; init; } = "background.fallback";

    public bool IsRandom { get; init; }

    public string OverrideSprite { get; init; } = "";
}

/// <summary>The layers of a haircut in front of the head and behind it.</summary>
public sealed record HaircutData
{
    public string TopId { get; init; } = "haircut.top.fallback";

    public string BottomId { get; init; } = "haircut.bottom.fallback";
}
