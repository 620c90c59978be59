namespace Game.Data.Localization;

/// <summary>The key of a text. As text it is that text in the current language; handed to a label, it follows the language.</summary>
public readonly record struct LocalizationConst(string Key)
{
    public string Text => LocalizationUtils.GetLocalizedString(Key);

    public static implicit operator Observable<string>(LocalizationConst text) => LocalizationUtils.Follow(text.ToString);

    public static implicit operator Words(LocalizationConst text) => (Observable<string>)text;

    /// <summary>The text with its placeholders filled.</summary>
    public string F(params object?[] values) => Text.F(values);

    /// <summary>Like <see cref="F"/>, for a label that is to follow the language.</summary>
    public Observable<string> With(params object?[] values)
    {
        var text = this;
        return LocalizationUtils.Follow(() => text.F(values));
    }

    public Observable<string> InCapitals() => ((Observable<string>)this).Select(text => text.ToUpperInvariant());

    /// <summary>Of a text that holds a heading and, after its first line break, what stands below it: the heading.</summary>
    public Observable<string> Heading() => Half(0);

    /// <summary>What stands below the <see cref="Heading"/>.</summary>
    public Observable<string> BelowHeading() => Half(1);

    public override string ToString() => Text;

    private Observable<string> Half(int index) =>
        ((Observable<string>)this).Select(text => text.Split('\n', 2).ElementAtOrDefault(index) ?? "");
}
