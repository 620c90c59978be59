namespace Tarnwick.Utils;

public sealed partial class ICfgObjectExplorer
{
    /// <summary>An entry of a tagged text. Once it is opened its own entries can be edited, and then made into its text again.</summary>
    public sealed partial class ICfgProperty(string tag, CfgData data) : ICfgCustom, IGotName, IGotCount
    {
        public string tag = tag;
        public CfgData data = data;

        private List<ICfgProperty>? _tags;
        private bool _triedToOpen;

        public ICfgProperty() : this("", default) { }

        /// <summary>Whether the entries were edited on the page, and the text was not made from them yet.</summary>
        public bool Dirty { get; private set; }

        public string NameForInspector { get => tag; set => tag = value; }

        public bool IsNested => data.ToString()?.Contains(CfgEncoder.Splitter) == true;

        /// <summary>The entries of the text, made at the first call; null unless the text consists of entries from start to end.</summary>
        public List<ICfgProperty>? Open()
        {
            // Asked in every frame: text that merely contains a bar is reported only once.
            if (_tags is null && !_triedToOpen && IsNested) Reload();
            return _tags;
        }

        /// <summary>Sets another text. The entries of the old one are dropped.</summary>
        public void Replace(CfgData text)
        {
            data = text;
            _tags = null;
            _triedToOpen = false;
        }

        /// <summary>Makes the entries from the text again, without their edits.</summary>
        public void Reload()
        {
            Dirty = false;
            _tags = null;
            _triedToOpen = true;
            this.Decode(data);
            // The text made from these entries would lack what was not read.
            if (_tags is not null && Encode().ToString() != data.ToString()) _tags = null;
        }

        /// <summary>Makes the text from the entries, the innermost first.</summary>
        /// <returns>False, with an error in the log, if a tag would make the text unreadable. Then the text stays as it was.</returns>
        public bool UpdateData()
        {
            foreach (var child in _tags ?? [])
            {
                if (child.tag.IsNullOrEmpty() || child.tag.Contains(CfgEncoder.Splitter))
                {
                    Log.Error($"'{child.tag}' cannot be a tag in '{tag}': write at least one letter, and no '{CfgEncoder.Splitter}'");
                    return false;
                }

                if (!child.UpdateData()) return false;
            }

            Dirty = false;
            if (_tags is not null) data = Encode().CfgData;
            return true;
        }

        public int GetCount() => _tags is { Count: > 0 } ? _tags.Count : data.ToString()?.Length ?? 0;

        public CfgEncoder Encode()
        {
            var encoder = new CfgEncoder();
            foreach (var child in _tags ?? []) encoder.Add_String(child.tag, child.data.ToString());
            return encoder;
        }

        public void DecodeTag(string key, CfgData dta) => (_tags ??= []).Add(new ICfgProperty(key, dta));

        public void DecodeInternal(CfgData text) => new CfgDecoder(text).DecodeTagsIgnoreErrors(this);

        private bool DiffersFromText() =>
            _tags is not null && (_tags.Exists(static child => child.DiffersFromText()) || Encode().ToString() != data.ToString());
    }
}
