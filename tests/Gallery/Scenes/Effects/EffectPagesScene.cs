using Gallery.Scenes.Library;

namespace Gallery.Scenes.Effects;

/// <summary>The developer pages of effects, shader inputs and animated values.</summary>
internal sealed class EffectPagesScene : PagesScene
{
    private readonly RoundedGraphic _box = new("Image", 40)
    {
        Place = Place.BottomCentre(60, 400, 200),
        Sprite = Sprite.Get("icons/coin"),
        Modules = { new RoundedButtonNativeSizeForOverlayOffset() },
    };
    private readonly ProgressBarMaterialController _bar = new() { Place = Place.BottomCentre(300, 400, 60) };
    private readonly ScreenBlurController _blur = new();
    private readonly BlurTransitionSimple _transition = new();
    private readonly SpecialEffectShadersService _inputs = new();
    private readonly InvisibleUIGraphic _touch = new();
    private readonly ScreenBlurBackgroundController _background = new();
    private readonly MaterialInstancer.Unmanaged _material = new(new Material("Effects/Ring"));
    private readonly List<ShaderProperty.BaseShaderPropertyIndex> _properties =
    [
        new ShaderProperty.FloatValue("_Glow"), new ShaderProperty.FloatFeature("_Rain", "_RAIN"), new ShaderProperty.VectorValue("_Wind"),
        new ShaderProperty.ColorFeature("_Fog", "_FOG"), new ShaderProperty.ColorFloat4Value("_Sun"),
        new ShaderProperty.TextureValue("_Clouds"), new ShaderProperty.VectorArrayValue("_Stars"),
    ];
    private readonly ShaderProperty.Feature _snow = new("_SNOW");
    private readonly ShaderProperty.KeywordEnum _seasons = new("Season", "_SUMMER", "_WINTER");
    private readonly ShaderProperty.MaterialToggle _night = new("_NIGHT");
    private readonly List<LinkedLerp.BaseLerp> _values =
    [
        new LinkedLerp.FloatValue(0.5f, 1, 0, 1, "Height"), new LinkedLerp.FloatValue("Speed"), new LinkedLerp.Vector2Value("Place"),
        new LinkedLerp.Vector3Value("Town"), new LinkedLerp.QuaternionValue("Turn"), new LinkedLerp.ColorValue("Tint"),
        new LinkedLerp.GraphicAlpha(), new LinkedLerp.ShaderVector4("_Wind", default, 1),
    ];
    private readonly LerpData _pace = new(unscaledTime: true);
    private readonly CollectionInspectorMeta _propertiesMeta = new("Properties", showAddButton: false);
    private readonly CollectionInspectorMeta _valuesMeta = new("Values", showAddButton: false);

    protected override IEnumerable<Step> Steps =>
    [
        .. Page("Rounded graphic"),
        .. Page("Rounded graphic", "TiledNatSize"),
        .. Page("Progress bar", "75%"),
        .. Page("Screen blur", "Debug", "Grab & Blur"),
        .. Page("Transition"),
        .. Page("Shader inputs", "Gyroscope"),
        .. Page("Shader inputs", "Back", "Noise Texture"),
        .. Page("Shader properties"),
        .. Page("Shader properties", "_Fog", ">Color [Show]"),
        .. Page("Animated values"),
        .. Page("Animated values", "Enter"),
        .. Page("Others"),
    ];

    protected override void InspectSections()
    {
        "Rounded graphic".DuvoLabel().Enter_Inspect(_box).Nl();
        "Progress bar".DuvoLabel().Enter_Inspect(_bar).Nl();
        "Screen blur".DuvoLabel().Enter_Inspect(_blur).Nl();
        "Transition".DuvoLabel().Enter_Inspect(_transition).Nl();
        "Shader inputs".DuvoLabel().Enter_Inspect(_inputs).Nl();
        if ("Shader properties".DuvoLabel().IsEntered().Nl())
        {
            _propertiesMeta.Edit_List(_properties).Nl();
            _snow.Nested_Inspect();
            _seasons.Nested_Inspect();
            _night.Nested_Inspect();
        }

        if ("Animated values".DuvoLabel().IsEntered().Nl())
        {
            _valuesMeta.Edit_List(_values).Nl();
            _pace.Nested_Inspect();
        }

        if ("Others".DuvoLabel().IsEntered().Nl())
        {
            _touch.Nested_Inspect();
            _background.Nested_Inspect();
            _material.Nested_Inspect();
        }
    }

    protected override void Build()
    {
        Show(_blur, _inputs, _transition, _touch, _box, _bar);
        _box.GameObject.Add(_background);
        _bar.FillAmount = 0.3f;
        base.Build();
    }
}
