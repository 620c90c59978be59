namespace Game.Screens.Features.PremiumDecor;

/// <summary>Every few seconds it lets one of the visible flares glint, never the same twice in a row while there is a choice.</summary>
public sealed class FlareManager : Component
{
    private const float LeastDelay = 2;
    private const float RandomDelayRange = 2;

    private readonly List<FlareController> _visible = [];
    private float _nextFlareCountdown = 1;
    private int _previousRandom = -1;

    /// <summary>A flare lasts two of these steps.</summary>
    public float Speed { get; init; } = 3;

    /// <summary>Of a flare at its largest.</summary>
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
