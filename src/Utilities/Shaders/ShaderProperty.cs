namespace Tarnwick.Utils;

/// <summary>Typed handles of shader properties. Each remembers its last value and writes it to a material or to the globals.</summary>
public static partial class ShaderProperty
{
    public static bool Has(this Material material, BaseShaderPropertyIndex property) => material.HasProperty(property.Id);

    public static T Get<T>(this ShaderValues material, IndexGeneric<T> property) => property.Get(material);

    public static TValues Set<TValues>(this TValues material, BaseShaderPropertyIndex property) where TValues : ShaderValues
    {
        property.SetOn(material);
        return material;
    }

    public static TValues Set<TValues, T>(this TValues material, IndexGeneric<T> property, T value) where TValues : ShaderValues
    {
        property.SetOn(material, value);
        return material;
    }

    /// <summary>Always empty: only an editor can list a shader's inputs by kind.</summary>
    public static List<TextureValue> MyGetTextureProperties_Editor(this Material? material) => [];

    /// <summary>A property by its name. Two handles of one name are equal.</summary>
    public abstract partial class BaseShaderPropertyIndex(string? name) : ICfg, IGotReadOnlyName
    {
        public string? Name { get; private set; } = name;

        public PropertyId Id { get; private set; } = name is null ? default : PropertyId.Of(name);

        public abstract void SetOn(ShaderValues material);

        /// <summary>Changes only this graphic, even if others have the same material.</summary>
        public void SetOn(Graphic renderer) => SetOn(renderer.PropertyBlock ??= new ShaderValues());

        public string GetReadOnlyName() => ToString();

        public virtual CfgEncoder Encode() => new CfgEncoder().Add_String("n", Name);

        public virtual void DecodeTag(string key, CfgData data)
        {
            if (key != "n" || data.ToString() is not { } stored) return;

            Name = stored;
            Id = stored;
        }

        public override bool Equals(object? obj) => obj is BaseShaderPropertyIndex { Name: not null } other && other.Id == Id;

        public override int GetHashCode() => Id.Value;

        public override string ToString() => Name ?? "";
    }

    /// <summary>A property together with the value last written through this handle.</summary>
    public abstract partial class IndexGeneric<T>(string? name) : BaseShaderPropertyIndex(name)
    {
        public T LatestValue { get; set; } = default!;

        public bool GlobalValueSet { get; private set; }

        public T GlobalValue { get => LatestValue ?? Get(Shader.Globals); set => SetGlobal(value); }

        public abstract T Get(ShaderValues material);

        public virtual void SetOn(ShaderValues? material, T value)
        {
            LatestValue = value;
            if (material is not null) SetOn(material);
        }

        /// <inheritdoc cref="BaseShaderPropertyIndex.SetOn(Graphic)"/>
        public void SetOn(Graphic renderer, T value)
        {
            LatestValue = value;
            SetOn(renderer);
        }

        public T GetGlobal() => GlobalValue;

        public void SetGlobal() => SetGlobal(LatestValue);

        public virtual void SetGlobal(T value)
        {
            SetOn(Shader.Globals, value);
            GlobalValueSet = true;
        }
    }

    /// <summary>A value that also sets a keyword, so that the shader can skip its effect while the value is 0.</summary>
    public abstract partial class IndexWithShaderFeatureGeneric<T>(string name, string featureDirective) : IndexGeneric<T>(name)
    {
        protected abstract bool DirectiveEnabledForLastValue { get; }

        public override void SetOn(ShaderValues? material, T value)
        {
            base.SetOn(material, value);
            material.SetShaderKeyword(featureDirective, DirectiveEnabledForLastValue);
        }
    }
}
