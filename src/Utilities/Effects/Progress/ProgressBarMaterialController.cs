namespace Core.SpecialEffects;

/// <summary>A progress bar or ring, drawn by a shader, that animates to a new fill. At 0 it deactivates its own object.</summary>
public sealed partial class ProgressBarMaterialController : Component
{
    public const string BarShader = "Effects/Bar";
    public const string RingShader = "Effects/Ring";

    private readonly ShaderProperty.FloatValue _fillAmountProperty = new("_FillPortion");
    private readonly ShaderProperty.FloatValue _thicknessProperty = new("_Thickness");
    private readonly ShaderProperty.FloatValue _segmentsCount = new("_SeparatorsCount");
    private readonly ShaderProperty.MaterialToggle _segmented = new("_SEPARATORS");
    private float? _fill;
    private float _targetFraction;
    private float _speed;

    public ProgressBarMaterialController(string shader = BarShader)
    {
        Material = new Material(shader);
        Image = new Image { Material = Material };
        Enabled = false;
    }

    public Image Image { get; }

    public Material Material { get; }

    public Color Color { get => Image.Color; set => Image.Color = value; }

    /// <summary>Returns what is drawn: on a segmented bar, the middle of the last filled segment.</summary>
    public float FillAmount
    {
        get => Material.Get(_fillAmountProperty);
        set
        {
            _fill = Mathf.Clamp01(value);
            Active = value > 0;
            var drawn = Segmented && value > 0 ? (MathF.Floor(SegmentsCount * value) + 0.5f) / SegmentsCount : value;
            Material.Set(_fillAmountProperty, Mathf.Clamp01(drawn));
        }
    }

    /// <summary>A fraction of a bar's height, or of a ring's radius.</summary>
    public float Thickness { get => Material.Get(_thicknessProperty); set => Material.Set(_thicknessProperty, Mathf.Clamp01(value)); }

    public bool Segmented { get => _segmented.LastValue; set => _segmented.SetOn(Material, value); }

    public int SegmentsCount { get => Math.Max((int)Material.Get(_segmentsCount), 1); set => Material.Set(_segmentsCount, value); }

    /// <summary>The first fill is shown without animation, and so is a lower one if <paramref name="skipWhenLover"/> is true.</summary>
    public void SetTargetFillAmount(float targetFraction, float duration = 1, bool skipWhenLover = false)
    {
        _targetFraction = Mathf.Clamp01(targetFraction);
        if (_fill is not { } fill || (skipWhenLover && _targetFraction < fill))
        {
            SkipLerp();
            return;
        }

        _speed = MathF.Abs(_targetFraction - fill) / MathF.Max(duration, 0);
        Enabled = true;
        Active = true;
    }

    public void SkipLerp()
    {
        FillAmount = _targetFraction;
        Enabled = false;
    }

    protected override void OnAttached() => GameObject.Add(Image);

    protected override void Update()
    {
        var fill = LerpUtils.LerpBySpeed(_fill ?? 0, _targetFraction, _speed, out var portion, unscaledTime: true);
        if (portion < 1) FillAmount = fill;
        else SkipLerp();
    }
}
