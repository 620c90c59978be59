namespace Game.Ui.Currency;

/// <summary>Where the icons of one gain start: on an object, at a point, or anywhere on the screen.</summary>
public sealed class UiAnimationRequest(Vector2 canvasPoint)
{
    private const double FreshSeconds = 0.15;
    private const float SpreadWithoutTarget = 20;

    private readonly double _requestTime = Time.Elapsed;
    private GameObject? _target;
    private Rect _area = new(canvasPoint, Vector2.Zero);

    public UiAnimationRequest(GameObject? target) : this(Vector2.Zero)
    {
        _target = target;
        _area = target is { IsActiveInHierarchy: true }
            ? target.CanvasRect
            : Rect.Around(new Vector2(Rng.Value, Rng.Value) * Screen.CanvasSize, new Vector2(SpreadWithoutTarget));
    }

    /// <summary>Set by the counter that lets icons fly for it.</summary>
    public bool Handled { get; set; }

    public bool Valid => !Handled && Time.Elapsed - _requestTime < FreshSeconds;

    /// <summary>A canvas point in the middle half of the target, which is followed for as long as it is shown.</summary>
    public Vector2 GetCurrentPositionScreenSpace()
    {
        if (_target is { IsActiveInHierarchy: true }) _area = _target.CanvasRect;
        else _target = null;
        return _area.Centre + _area.Size * new Vector2(Rng.Range(-0.25f, 0.25f), Rng.Range(-0.25f, 0.25f));
    }
}
