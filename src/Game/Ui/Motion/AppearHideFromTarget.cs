/*
 * Steers position, scale and alpha towards one of two states through shared lerp data. SetTarget
 * only chooses the state, and Update then advances the data, with Portion supplying the targets
 * and Lerp applying the values. Until a caller asks to show it, Showing is false, so the object
 * heads for the hidden location.
 */
namespace Game.Ui.Motion;

/// <summary>
/// Moves its object between the positions and scales of two siblings, and fades it in or out. All three movements end together.
/// </summary>
public sealed partial class AppearHideFromTarget(GameObject hiddenLocation, GameObject visibleLocation, float speed = 800)
    : Component, ILinkedLerping
{
    /// <summary>
    /// The slowest value sets the pace. A move of 400 at speed 800 takes 0.5 seconds, so the fade,
    /// which alone could take 1/8 second, is stretched to match.
    /// </summary>
    private readonly LinkedLerp.Vector2Value _position = new("pos", maxSpeed: speed);
    private readonly LinkedLerp.Vector2Value _size = new("size", maxSpeed: 12);
    private readonly LinkedLerp.FloatValue _visibility = new("alpha", maxSpeed: 8);
    /// <summary>
    /// Unscaled time keeps the movement running while the game's time is slowed or stopped.
    /// </summary>
    private readonly LerpData _lerpData = new(unscaledTime: true);

    /// <summary>Whether the object is visible or about to become visible.</summary>
    public bool Showing { get; private set; }

    public bool AnimationDone => _lerpData.Done;

    public float Alpha
    {
        get => Group.Alpha;
        set => Group.Alpha = value;
    }

    private Group Group => field ??= GameObject.GetOrAdd<Group>();

    public void SetTarget(bool show)
    {
        // A finished hide leaves this inactive, and without Update nothing would move.
        Active = true;
        Showing = show;
        _lerpData.MinPortion = 0;
    }

    public void SetVisibleImmediately(bool show)
    {
        Showing = show;
        _lerpData.Update(this, canSkipLerp: true);
        Active = true;
    }

    public void Portion(LerpData ld)
    {
        // The siblings are read at each step, so a target that moves is followed.
        var target = Showing ? visibleLocation : hiddenLocation;
        _position.Portion(ld, target.Position);
        _size.Portion(ld, target.Scale);
        _visibility.Portion(ld, Showing ? 1 : 0);
    }

    public void Lerp(LerpData ld, bool canSkipLerp)
    {
        _position.Lerp(ld, canSkipLerp);
        _size.Lerp(ld, canSkipLerp);
        _visibility.Lerp(ld, canSkipLerp);
        GameObject.Position = _position.CurrentValue;
        GameObject.Scale = _size.CurrentValue;
        Alpha = _visibility.CurrentValue;
        // Switched off only at the end, or the fade-out would be cut short.
        if (!Showing && ld.Done) Active = false;
    }

    protected override void OnCreated()
    {
        // Starting from the object's present state keeps the first movement from beginning at
        // zero.
        _position.CurrentValue = GameObject.Position;
        _size.CurrentValue = GameObject.Scale;
        _visibility.CurrentValue = Alpha;
    }

    protected override void Update() => _lerpData.Update(this);
}
