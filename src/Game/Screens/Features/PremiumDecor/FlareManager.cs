namespace Game.Screens.Features.PremiumDecor;

/// <summary>Plays a random visible flare every few seconds, avoiding the same one twice in a row.</summary>
public sealed partial class FlareManager : Component
{
    private const float LeastDelay = 2;
    private const float RandomDelayRange = 2;

    private readonly List<FlareController> _visible = [];
    private float _nextFlareCountdown = 1;
    private int _previousRandom = -1;

    /// <summary>Progress per second. A flare ends at 2.</summary>
    public float Speed { get; init; } = 3;

    /// <summary>Scale of a flare at its largest.</summary>
    public float Scale { get; init; } = 2;

    public bool Rotate { get; init; }

    protected override void Update()
    {
        _nextFlareCountdown -= Time.DeltaTime;
        if (_nextFlareCountdown > 0) return;
        _nextFlareCountdown = LeastDelay + Rng.Range(0f, RandomDelayRange);
        _visible.AddRange(FlareController.Instances);
        _visible.RemoveAll(static flare => !flare.IsParentEnabled);
        _visible.GetRandom(ref _previousRandom)?.PlayAnimation(this);
        _visible.Clear();
    }
}
