namespace Tarnwick.SpecialEffects;

/// <summary>Stored settings of a layout tool for a <see cref="RoundedGraphic"/>.</summary>
public abstract partial class RoundedButtonModuleBase : IGotClassTag, ICfg, IGotReadOnlyName
{
    public static TaggedTypes.DerrivedList All => TaggedTypes<RoundedButtonModuleBase>.DerrivedList!;

    public string ClassTag => All.GetTag(GetType())!;

    public string GetReadOnlyName() => ClassTag;

    public virtual CfgEncoder Encode() => new CfgEncoder().Add("b", new CfgEncoder());

    public abstract void DecodeTag(string key, CfgData data);
}

/// <summary>Keeps the range within which a stretched graphic is inset evenly.</summary>
[TaggedTypes.Tag("StretchedOffset")]
public sealed partial class RoundedButtonStretchedUniformOffset : RoundedButtonModuleBase
{
    public float Size { get; set; } = 100;

    public override CfgEncoder Encode() => base.Encode().Add("s", Size);

    public override void DecodeTag(string key, CfgData data)
    {
        if (key == "s") Size = data.ToFloat();
    }
}

/// <summary>Names the texture whose tiled size is the graphic's natural one.</summary>
[TaggedTypes.Tag("TiledNatSize")]
public sealed partial class RoundedButtonNativeSizeForOverlayOffset : RoundedButtonModuleBase
{
    public ShaderProperty.TextureValue ReferenceTexture { get; } = new(Shader.MainTexture.Name);

    public override CfgEncoder Encode() => base.Encode().Add("mp", ReferenceTexture);

    public override void DecodeTag(string key, CfgData data)
    {
        if (key == "mp") ReferenceTexture.Decode(data);
    }
}
