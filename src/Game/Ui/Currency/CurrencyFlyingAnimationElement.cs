namespace Game.Ui.Currency;

/// <summary>One icon: it drifts off in some direction while it is drawn ever faster to the middle of its parent.</summary>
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
        // Seen from the front, a point in a ball lies on a slice of it; the wide slices are the likelier ones.
        float depth;
        do depth = Rng.Value;
        while (Rng.Value > 1 - depth * depth);
        _drift = Rng.InsideUnitCircle * MathF.Sqrt(1 - depth * depth) * InitialDrift;
        _speed = _fadeIn = Image.Alpha = 0;
    }

    protected override void Update()
    {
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
