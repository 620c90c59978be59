namespace Game.Screens.Main.Gauges;

/// <summary>A round gauge that displays a stat: its value, its guaranteed minimum and a face. It updates itself.</summary>
public abstract class StatProgressBarBase : ReactiveHubBehaviour
{
    private const float FlickerSpeed = 0.5f;
    private const float FlickerLow = 0.2f;
    private const float FlickerHigh = 0.5f;

    private readonly HappinessHealthAnimation _face;
    private readonly Icon _boosterBadge;
    private bool _flickersPrevious, _isFlickeringUp;

    protected StatProgressBarBase(CohortType stat)
    {
        // Health is the left gauge of a pair, so that the two multipliers are next to each other.
        var isOnRight = stat == CohortType.happiness;
        Stat = Player.GetStat(stat)!;
        _face = new HappinessHealthAnimation(stat);
        _boosterBadge = new("guard", 54) { Name = "BoosterBadge", Place = Place.Centre(54, 54, isOnRight ? 76 : -76, 76) };
        _boosterBadge.Active = false;
        Gauge = new StatGauge(isOnRight) { Children = [_face], Multiplier = { Active = false }, Rate = { Active = false } };
    }

    public PlayerStat Stat { get; }

    /// <summary>The gauge's control. Its multiplier and rate are hidden; subclasses can show them.</summary>
    public StatGauge Gauge { get; }

    [Inject] protected IPlayerService Player { get; private set; } = null!;
    [Inject] protected IBoosterService Boosters { get; private set; } = null!;

    public void SetFraction(float fraction, float minFraction)
    {
        Gauge.Value.Fill(fraction);
        Gauge.Guaranteed.Fill(minFraction);
        _face.SetAnimByFraction(fraction);
    }

    public void SetPreviousFraction(float fraction) => Gauge.Previous.Fill(fraction);

    public void StartPulsationAnimationForPeviousBar()
    {
        _flickersPrevious = true;
        Gauge.Previous.FillColor = Palette.Before.WithAlpha(1);
        Gauge.Previous.Alpha = FlickerHigh;
    }

    protected override GameObject Layout()
    {
        Gauge.GameObject.AddChild(_boosterBadge);
        return Gauge;
    }

    protected override void OnStarted()
    {
        LateUpdateBind(Player.Version);
        LateUpdateBind(Stat.ReactiveProperty);
        LateUpdateBind(Boosters.OnBoosterRemoved);
        LateUpdateReaction(() => _boosterBadge.Active = Stat.MinValue > 0);
    }

    protected override void Update()
    {
        SetFraction((float)Stat.AnimatedFraction.UpdateAndGet(), Stat.MinFraction);
        if (_flickersPrevious && !Gauge.Previous.IsLerpingAlphaBySpeed(_isFlickeringUp ? FlickerHigh : FlickerLow, FlickerSpeed))
            _isFlickeringUp = !_isFlickeringUp;
    }
}

/// <summary>A read-only gauge of health.</summary>
public sealed class HealthViewProgressBar() : StatProgressBarBase(CohortType.health);

/// <summary>A read-only gauge of happiness.</summary>
public sealed class HappinessViewProgressBar() : StatProgressBarBase(CohortType.happiness);
