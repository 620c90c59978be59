/*
 * Switches shader variants by keyword and finds shaders by name. Feature and KeywordEnum write
 * global keywords as soon as they are set, while MaterialToggle writes to the material it is
 * given. The getters return what was last set through the same object and do not ask the shader
 * system, so a keyword changed elsewhere goes unnoticed.
 */
namespace Tarnwick.Utils;

public static partial class ShaderProperty
{
    /// <summary>A global keyword.</summary>
    public sealed partial class Feature(string name)
    {
        public bool Enabled
        {
            get;
            set
            {
                field = value;
                TwPlexo.SetShaderKeyword(name, value);
            }
        }

        public override string ToString() => name;
    }

    /// <summary>Global keywords of which at most one is on.</summary>
    public sealed partial class KeywordEnum(string name, params string[] values)
    {
        private string? _lastValue;

        public IReadOnlyList<string> Values => values;

        public bool this[string key]
        {
            get => key == _lastValue;
            set
            {
                // The old key goes off before the new one comes on. In this order, setting the
                // current key to true again leaves it on; the reverse order would end with it off.
                TwPlexo.SetShaderKeyword(_lastValue, false);
                TwPlexo.SetShaderKeyword(key, value);
                _lastValue = value ? key : null;
            }
        }

        public override string ToString() => name;
    }

    /// <summary>A material's keyword together with the number of the same name, which is 1 or 0.</summary>
    public sealed partial class MaterialToggle(string keyword)
    {
        private readonly PropertyId _keywordId = keyword;

        public bool LastValue { get; set; }

        public void SetOn(Material? material) => SetOn(material, LastValue);

        public void SetOn(Material? material, bool value)
        {
            // Stored before the material is touched, so SetOn(material) can later repeat the value
            // on another material.
            LastValue = value;
            material?.SetFloat(_keywordId, value ? 1 : 0);
            material.SetShaderKeyword(keyword, value);
        }

        public override string ToString() => keyword;
    }

    /// <summary>A shader that is looked up once, when it is first needed.</summary>
    public sealed partial class ShaderName(string name)
    {
        private Shader? _shader;
        /// <summary>
        /// Kept apart from _shader because a failed search also leaves that null. Without it, each
        /// read of Shader would search and log the error again.
        /// </summary>
        private bool _triedToFind;

        public bool Found => _shader is not null;

        public Shader? Shader => _triedToFind ? _shader : Reload();

        /// <summary>
        /// Searches again whatever the earlier outcome, so it is the way to retry after a failure.
        /// </summary>
        public Shader? Reload()
        {
            _shader = Shader.Find(name);
            _triedToFind = true;
            if (!Found) Log.Error($"Failed to find {name}");
            return _shader;
        }
    }
}
