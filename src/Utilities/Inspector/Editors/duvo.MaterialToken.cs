/*
 * Draws fields for the shader inputs of one material, which the MaterialToken made by DuvoToken
 * holds on to. Each method reads the present value into a local, lets a field change that local
 * and returns the field's token. Keywords, numbers, colours and vectors go back to the material
 * only when that token reports a change, while a texture is not written back.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Editors for the shader inputs of a material.</summary>
    public static MaterialToken DuvoToken(this Material material) => new(material);

    /// <inheritdoc cref="DuvoToken"/>
    public sealed class MaterialToken(Material material)
    {
        /// <summary>Switches a keyword of the shader.</summary>
        public ChangesToken Edit(string keyword)
        {
            var isOn = material.GetKeyword(keyword);
            var token = keyword.DuvoLabel().ToggleIcon(ref isOn);
            if (token) material.SetShaderKeyword(keyword, isOn);
            return token;
        }

        public ChangesToken Edit(ShaderProperty.FloatValue property, string? name = null)
        {
            var value = material.Get(property);
            // C# evaluates arguments from left to right, so the last one is read after the field
            // has changed value. In the other order, Write would set the old number.
            return Write(property, LabelFor(property, name).Edit(ref value), value);
        }

        public ChangesToken Edit(ShaderProperty.FloatValue property, string? name, float min, float max)
        {
            var value = material.Get(property);
            // This labelled slider stretches its upper end to a value above max: with max 1 and a
            // stored 3 it runs up to 3.
            return Write(property, NameOf(property, name).DuvoLabel().ApproxWidth().Edit(ref value, min, max), value);
        }

        public ChangesToken Edit(ShaderProperty.ColorFloat4Value property, string? name = null)
        {
            var value = material.Get(property);
            return Write(property, LabelFor(property, name).Edit(ref value), value);
        }

        public ChangesToken Edit(ShaderProperty.VectorValue property, string? name = null)
        {
            var value = material.Get(property);
            return Write(property, NameOf(property, name).DuvoLabel().Edit(ref value), value);
        }

        /// <summary>Shows only the name of the texture.</summary>
        public ChangesToken Edit(ShaderProperty.TextureValue property, string? name = null)
        {
            var texture = material.Get(property);
            return LabelFor(property, name).Edit(ref texture);
        }

        /// <inheritdoc cref="Edit(ShaderProperty.TextureValue, string?)"/>
        public ChangesToken Edit_Texture(string name, string? display = null)
        {
            (display ?? name).DuvoLabel().ApproxWidth().Write();
            var texture = material.GetTexture(name);
            // The class name is needed, because a plain Edit inside MaterialToken would find only
            // the methods of MaterialToken.
            return duvo.Edit(ref texture);
        }

        private ChangesToken Write<T>(ShaderProperty.IndexGeneric<T> property, ChangesToken token, T value)
        {
            // While the field is untouched, nothing is set on the material.
            if (token) material.Set(property, value);
            return token;
        }

        private static string NameOf(ShaderProperty.BaseShaderPropertyIndex property, string? name) =>
            name.IsNullOrEmpty() ? property.ToString() : name;

        private static TextLabel LabelFor(ShaderProperty.BaseShaderPropertyIndex property, string? name)
        {
            // The width follows the text that is really shown, also when the property's own name
            // stands in: ten characters get ten times letterSizeInPixels.
            var text = NameOf(property, name);
            return text.DuvoLabel(text.Length * letterSizeInPixels);
        }
    }
}
