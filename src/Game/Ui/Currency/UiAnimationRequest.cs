namespace Game.Ui.Currency;

/// <summary>The starting point of the icons of one reward: an object, a point, or a random point of the screen.</summary>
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

    /// <summary>Set by the counter that shows the icons.</summary>
    public bool Handled { get; set; }

    public bool Valid => !Handled && Time.Elapsed - _requestTime < FreshSeconds;

    /// <summary>A random canvas point in the middle half of the target. A target that is hidden keeps its last position.</summary>
    public Vector2 GetCurrentPositionScreenSpace()
    {
        if (_target is { IsActiveInHierarchy: true }) _area = _target.CanvasRect;
        else _target = null;
        return _area.Centre + _area.Size * new Vector2(Rng.Range(-0.25f, 0.25f), Rng.Range(-0.25f, 0.25f));
    }
}
