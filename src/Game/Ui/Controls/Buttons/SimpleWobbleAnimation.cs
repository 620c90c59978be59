namespace Game.Ui.Controls.Buttons;

/// <summary>Makes its object grow, shrink and settle after a click, and tremble while held. It is disabled when nothing moves.</summary>
public sealed partial class SimpleWobbleAnimation : Component
{
    private const float Gain = 0.33f;
    private const float Decay = 0.66f;
    private const double HoldSeconds = 0.2;

    private Direction _direction;
    private float _scale = 1;
    private float _portion;
    private double _holdTime = double.NegativeInfinity;
    private bool _wobbled;

    public SimpleWobbleAnimation() => Enabled = false;

    private enum Direction { Idle, Upscale, Downscale, WobbleUp, WobbleFade }

    /// <summary>The limits of a wobble of full strength; a single click has a third of that.</summary>
    public float MinSize { get; init; } = 0.85f;

    public float MaxSize { get; init; } = 1.15f;

    /// <summary>Change of scale per second for the first, fast movement.</summary>
    public float Speed { get; init; } = 2;

    public float FadeSpeed { get; init; } = 1;

    /// <summary>The object becomes lower as it becomes wider.</summary>
    public bool Squashes { get; init; }

    private float Largest => 1 + (MaxSize - 1) * _portion;
    private float Smallest => 1 - (1 - MinSize) * _portion;

    /// <summary>For buttons: a click makes them 4 % wider and lower for a quarter of a second.</summary>
    public static SimpleWobbleAnimation OfButton() =>
        new() { MinSize = 0.96f, MaxSize = 1.12f, Speed = 0.5f, FadeSpeed = 0.4f, Squashes = true };

    public void WobbleOnClick()
    {
        Enabled = true;
        _direction = Direction.Upscale;
        _portion += (1 - _portion) * Gain;
    }

    public void WobbleOnce()
    {
        if (!_wobbled) WobbleOnClick();
        _wobbled = true;
    }

    public void WobbleOnHold()
    {
        Enabled = true;
        _holdTime = Time.Elapsed;
    }

    protected override void Update()
    {
        switch (_direction)
        {
            case Direction.Idle: Tremble(); break;
            case Direction.Upscale: Move(Largest, Speed * Time.DeltaTime, Direction.Downscale); break;
            case Direction.Downscale: Move(Smallest, FadeSpeed * Time.DeltaTime, Direction.WobbleUp); break;
            case Direction.WobbleUp: Move(1 + 0.1f * (Largest - 1), Speed * Time.UnscaledDeltaTime, Direction.WobbleFade); break;
            case Direction.WobbleFade: Move(1, FadeSpeed * Time.UnscaledDeltaTime, Direction.Idle); break;
        }

        GameObject.Scale = new Vector2(_scale, Squashes && _direction != Direction.Idle ? 2 - _scale : _scale);
    }

    protected override void OnDisabled()
    {
        _portion = 0;
        _direction = Direction.Idle;
        _scale = 1;
        GameObject.Scale = Vector2.One;
    }

    private void Move(float target, float step, Direction next)
    {
        _scale = Mathf.MoveTowards(_scale, target, step);
        if (_scale != target) return;
        _direction = next;
        _portion = next == Direction.Idle ? 0 : _portion * Decay;
    }

    private void Tremble()
    {
        var isHeld = Time.Elapsed - _holdTime < HoldSeconds;
        Enabled = isHeld || _portion > 0;
        _portion = Mathf.MoveTowards(_portion, isHeld ? 1 : 0, 5 * Time.UnscaledDeltaTime);
        _scale = 1 + 0.25f * _portion * (1 + (float)Math.Sin(50 * Time.Elapsed)) * (Smallest - 1);
    }
}
