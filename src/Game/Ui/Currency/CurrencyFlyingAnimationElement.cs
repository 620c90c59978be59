namespace Game.Ui.Currency;

/// <summary>A flying icon. It starts in a random direction and accelerates towards the middle of its parent.</summary>
public sealed class CurrencyFlyingAnimationElement : Component
{
    private const float Size = 84;
    private const float MaxSpeed = 4000;
    private const float Acceleration = 16000;
    private const float InitialDrift = 1000;
    private const float DriftFadeOutSpeed = 250;
    private const float FadeInSpeed = 10;
    private const float DownsizeOutDistance = 500;
    private const float FadeOutDistance = 100;
    private const float MinScaleOnFadeOut = 0.25f;
    private const float ArrivalDistance = 5;

    private Vector2 _drift;
    private float _speed;
    private float _fadeIn;

    public Image Image { get; } = new();

    public double VallueToCarry { get; set; }

    public Action<CurrencyFlyingAnimationElement>? OnDone { get; set; }

    protected override GameObject Layout() => new("FlyingIcon") { Place = Place.Square(Size).Floating(), Components = [Image] };

    protected override void OnEnabled()
    {
        // The direction is a random point in a unit sphere, projected onto the screen. The loop picks the depth of the point: the
        // probability of a depth is proportional to the area of the sphere's cross-section there.
        float depth;
        do depth = Rng.Value;
        while (Rng.Value > 1 - depth * depth);
        _drift = Rng.InsideUnitCircle * MathF.Sqrt(1 - depth * depth) * InitialDrift;
        _speed = 0;
        _fadeIn = 0;
        Image.Alpha = 0;
    }

    protected override void Update()
    {
        Screen.RequestDraw();
        var seconds = Time.UnscaledDeltaTime;
        _fadeIn = Mathf.MoveTowards(_fadeIn, 1, FadeInSpeed * seconds);
        _speed = Mathf.MoveTowards(_speed, MaxSpeed, Acceleration * seconds);
        GameObject.Position = Mathf.MoveTowards(GameObject.Position + _drift * Time.DeltaTime, Vector2.Zero, _speed * seconds);
        _drift = Mathf.MoveTowards(_drift, Vector2.Zero, DriftFadeOutSpeed * seconds);

        var distance = GameObject.Position.Length();
        Image.Alpha = MathF.Min(_fadeIn, distance / FadeOutDistance);
        GameObject.Scale = new Vector2(Mathf.Lerp(MinScaleOnFadeOut, 1, distance / DownsizeOutDistance));
        if (distance < ArrivalDistance) OnDone?.Invoke(this);
    }
}
