namespace Tarnwick.SpecialEffects;

/// <summary>A loading indicator: a bright spot that circles in a ring of graphics. It fades in when enabled, and out on request.</summary>
public sealed class LoadingIconRotator : Component
{
    private const float FadeInSpeed = 2;
    private const float FadeOutSpeed = 8;

    private float _rotation;
    private float _transparency;
    private bool _isFadingOut;

    public IReadOnlyList<Graphic> LoadingCircles { get; set; } = [];

    /// <summary>A backdrop that fades with the ring.</summary>
    public Graphic? Shadow { get; set; }

    /// <summary>Graphics per second.</summary>
    public float RotationSpeed { get; set; } = 10;

    public Color FrontColor { get; set; } = Color.White;

    public Color BackColor { get; set; } = Color.Black;

    public void FadeAway() => _isFadingOut = true;

    public void MakeTransparent()
    {
        _transparency = 0;
        LoadingCircles.TrySetColor_RGBA(Color.Clear);
        Shadow.TrySetAlpha(0);
    }

    protected override void OnEnabled()
    {
        _isFadingOut = false;
        MakeTransparent();
    }

    protected override void OnDisabled() => MakeTransparent();

    protected override void Update()
    {
        var count = LoadingCircles.Count;
        if (count < 2 || (_isFadingOut && _transparency <= 0)) return;

        var target = _isFadingOut ? 0 : 1;
        var speed = _isFadingOut ? FadeOutSpeed : FadeInSpeed;
        _transparency = LerpUtils.LerpBySpeed(_transparency, target, speed, unscaledTime: true);
        _rotation = Mathf.Repeat(_rotation + Time.DeltaTime * RotationSpeed, count);
        for (var i = 0; i < count; i++)
        {
            var brightness = Brightness(Mathf.Repeat(_rotation - i, count), count);
            LoadingCircles[i].Color = Color.Lerp(BackColor, FrontColor, brightness).WithAlpha(_transparency);
        }

        Shadow.TrySetAlpha(_transparency);
    }

    // Falls from the spot backwards through the ring, and rises again on the last graphic, which the spot reaches next.
    private static float Brightness(float placesBehind, int count)
    {
        var level = 1 - placesBehind / count;
        level += MathF.Max(1 - level * count, 0);
        return level * level;
    }
}
