using static Game.Monetization.Drones.DroneOfferType;

namespace Game.Screens.Features.Drones.Flight;

/// <summary>The parcels that a drone can carry, named like the skins of its puppet.</summary>
public enum BoxSkin { Default, coin_boost, gem_boost, gold_boost, happiness_boost, health_boost, respect_boost, knowledge_boost }

/// <summary>Animates the drone and its parcel: flying in and out, the jolt when tapped, and the health bar of the tap game.</summary>
public sealed partial class DroneAnimationController : Component
{
    private const float JoltRadius = 20;
    private const float JoltScale = 0.9f;
    private const float ReturnSpeed = 200;
    private const float RegrowSpeed = 5;
    private const float BurstFadeSpeed = 5;

    private readonly Puppet _drone = new("drone") { Name = "Body", Place = Place.Centre(496, 384), Active = false };
    private readonly Image _burst = new("drones/burst") { Place = Place.Centre(190, 190), Alpha = 0 };
    private readonly Bar _health = new(Fills.Health, 40) { Name = "Health", Place = Place.Centre(406, 40, y: -275), Active = false };
    private readonly LogicWrappers.Request _skinUpdate = new();

    /// <summary>Plays the flight in or out. After the flight out the drone is deactivated.</summary>
    public bool Visible
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) _drone.ResetToSetupPose();
            _drone.Play((value ? "start" : "end") + (IsOnTheLeft ? "_left" : ""));
            _drone.Active = value || (IsRunning && _drone.Active);
        }
    }

    /// <summary>Whether the drone comes and goes over the left edge of the screen.</summary>
    public bool IsOnTheLeft { get; set; }

    public GameObject DroneRoot => _drone;

    public DroneSkin SelectedDron
    {
        get;
        set
        {
            field = value;
            _skinUpdate.CreateRequest();
        }
    } = DroneSkin.drone_white;

    public BoxSkin SelectedBox
    {
        get;
        set
        {
            field = value;
            _skinUpdate.CreateRequest();
        }
    }

    /// <summary>Number of segments of the health bar, one for each tap.</summary>
    public int HealthSegments { set => _health.Segments = value; }

    public void SetBoxByOfferType(DroneOfferType type) => SelectedBox = type switch
    {
        HealthBooster or TapableHealth => BoxSkin.health_boost,
        HappinessBooster or TapableHappiness => BoxSkin.happiness_boost,
        CryptalsIAP or TapableCryptals => BoxSkin.gem_boost,
        MoneyBooster or MoneyIAP or TapableMoney => BoxSkin.coin_boost,
        _ => BoxSkin.Default,
    };

    public void SetHealth(float fraction)
    {
        _health.Share = fraction;
        _health.Active = fraction > 0;
    }

    public void PushDrone()
    {
        DroneRoot.Position = Rng.InsideUnitCircle * JoltRadius;
        DroneRoot.Scale *= JoltScale;
        _drone.Play("hit", track: 1);
        var side = DroneRoot.Position.X < 0 ? 1 : -1;
        _burst.Alpha = 1;
        _burst.GameObject.Position = new Vector2(side * 120, Rng.Range(10f, 60f));
    }

    protected override GameObject Layout() => new("Drone") { Children = [_burst, _drone, _health] };

    protected override void Update()
    {
        _burst.IsLerpingAlphaBySpeed(0, BurstFadeSpeed);
        if (!_drone.Active) return;
        Screen.RequestDraw();
        DroneRoot.Position = LerpUtils.LerpBySpeed(DroneRoot.Position, Vector2.Zero, ReturnSpeed, unscaledTime: false);
        DroneRoot.Scale = LerpUtils.LerpBySpeed(DroneRoot.Scale, Vector2.One, RegrowSpeed, unscaledTime: false);
        if (_drone.Current() is not { IsComplete: true } ended || ended.Loops) return;
        if (Visible) _drone.PlayLoop("idle");
        else _drone.Active = false;
    }

    protected override void LateUpdate()
    {
        if (_skinUpdate.TryUseRequest()) _drone.SetSkin($"{SelectedDron}", $"{SelectedBox}".ToLowerInvariant());
    }

    protected override void OnDisabled() => _drone.Active = Visible;
}
