namespace Tarnwick.SpecialEffects;

/// <summary>An image for the procedural shaders, which draw boxes, outlines, shadows and glows from the corner radii in its mesh.</summary>
public sealed partial class RoundedGraphic : Image, ICfg
{
    public const string ShaderFolder = "Tarnwick/UI/Procedural/";
    public const string UNLINKED_VERTICES = "_UNLINKED";
    public const string EDGE_SOFTNESS_FLOAT = "_Edges";

    private readonly Gate.Vector2Value _positionGate = new();
    private int[] _roundedCournersPixels;
    private List<RoundedButtonModuleBase?> _modules = [];

    /// <param name="shader">Its name within <see cref="ShaderFolder"/>.</param>
    public RoundedGraphic(string shader = "Box", int radius = 0)
    {
        Material = new Material(ShaderFolder + shader);
        _roundedCournersPixels = [radius];
    }

    /// <summary>Clockwise from the bottom left, as in the mesh.</summary>
    public enum Corner { Down_Left, Up_Left, Up_Right, Down_Right }

    /// <summary>What the position channels of the mesh contain.</summary>
    public enum PositionDataType { ScreenPosition, AtlasPosition, FadeOutPosition }

    public static IEnumerable<Shader> CompatibleShaders =>
        Shader.All.Where(shader => shader.Name.StartsWith(ShaderFolder, StringComparison.Ordinal));

    public bool FeedPositionData { get; set => Change(ref field, value); } = true;

    public PositionDataType PositionData { get; set => Change(ref field, value); }

    /// <summary>The part of the rectangle outside of which a fading shader fades the shape out.</summary>
    public Rect FadeOutUvPosition { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    public float FadeFromX { set => SetFade(FadeOutUvPosition.Min.X(value), FadeOutUvPosition.Max); }

    public float FadeFromY { set => SetFade(FadeOutUvPosition.Min.Y(value), FadeOutUvPosition.Max); }

    public float FadeToX { set => SetFade(FadeOutUvPosition.Min, FadeOutUvPosition.Max.X(value)); }

    public float FadeToY { set => SetFade(FadeOutUvPosition.Min, FadeOutUvPosition.Max.Y(value)); }

    public int MaxCourner => (int)(MathF.Min(GameObject.Width, GameObject.Height) / 2);

    public Rect SpriteRect => new(Vector2.Zero, Sprite?.Size ?? new Vector2(100));

    /// <summary>Whether all corners share one radius. Changing it sets every corner to the radius of the first.</summary>
    public bool LinkedCorners
    {
        get => _roundedCournersPixels.Length == 1;
        set
        {
            if (value == LinkedCorners) return;

            Change(ref _roundedCournersPixels, [.. Enumerable.Repeat(_roundedCournersPixels[0], value ? 1 : CornerCount)]);
            Material.SetShaderKeyword(UNLINKED_VERTICES, !value);
        }
    }

    public List<RoundedButtonModuleBase?> Modules => _modules;

    /// <summary>The modules in their stored form.</summary>
    public CfgData ConfigStd { get => Encode().CfgData; set => this.Decode(value); }

    /// <summary>A corner's radius in canvas units.</summary>
    public int this[Corner corner]
    {
        get => _roundedCournersPixels[(int)corner % _roundedCournersPixels.Length];
        set => Change(ref _roundedCournersPixels[(int)corner % _roundedCournersPixels.Length], value);
    }

    /// <summary>1 for a sharp corner, 0 for one that is as round as the rectangle allows.</summary>
    public float GetCornerFraction(int index) => MaxCourner == 0 ? 1 : Mathf.Clamp01(1 - this[(Corner)index] / (float)MaxCourner);

    public CfgEncoder Encode() => new CfgEncoder().Add_Abstract("mdls", _modules);

    public void DecodeTag(string key, CfgData data)
    {
        if (key == "mdls") data.ToList<RoundedButtonModuleBase>(out _modules, RoundedButtonModuleBase.All);
    }

    protected override void LateUpdate()
    {
        if (FeedPositionData && PositionData == PositionDataType.ScreenPosition && _positionGate.TryChange(GameObject.CanvasPosition))
            MarkDirty();
    }

    private void SetFade(Vector2 min, Vector2 max) => FadeOutUvPosition = Rect.Between(min, max);
}
