namespace Game.Data.Localization;

/// <summary>Shows a localised text in the label on its object, trimmed and with optional changes of case.</summary>
public sealed class LocalizeText(LocalizationConst text) : Component
{
    public string Suffix { get; init; } = "";
    public bool ToUpperCase { get; init; }
    public bool ToLowerCase { get; init; }
    public bool IsUpperFirstLetter { get; init; }

    protected override void OnCreated()
    {
        if (text.Key.IsNonEmpty()) GameObject.Get<Label>()?.Words = LocalizationUtils.Follow(ConstructString);
    }

    private string ConstructString()
    {
        var words = text.Text.Trim() + Suffix;
        if (ToUpperCase) words = words.ToUpperInvariant();
        if (ToLowerCase) words = words.ToLowerInvariant();
        return IsUpperFirstLetter && words.Length > 0 ? char.ToUpperInvariant(words[0]) + words[1..].ToLowerInvariant() : words;
    }
}

/// <summary>Shows a localised text in the label on its object, without trimming it.</summary>
public sealed partial class LocalizeRichLabel(LocalizationConst text) : Component
{
    private LocalizationConst _text = text;
    private string _suffix = "";

    public string Suffix { get => _suffix; init => _suffix = value; }
    public bool UpperCase { get; init; }

    protected override void OnCreated() => Localize();

    private void Localize() => GameObject.Get<Label>()?.Words = LocalizationUtils.Follow(ConstructString);

    private string ConstructString() => UpperCase ? (_text.Text + Suffix).ToUpperInvariant() : _text.Text + Suffix;
}
