namespace Game.Data.Localization;

/// <summary>
/// The key of a localised text. It converts to the text in the current language, or to an observable that emits the text again when the
/// language changes.
/// </summary>
public readonly record struct LocalizationConst(string Key)
{
    public string Text => LocalizationUtils.GetLocalizedString(Key);

    public static implicit operator Observable<string>(LocalizationConst text) => LocalizationUtils.Follow(text.ToString);

    public static implicit operator Words(LocalizationConst text) => (Observable<string>)text;

    /// <summary>The text with its placeholders filled.</summary>
    public string F(params object?[] values) => Text.F(values);

    /// <summary>Like <see cref="F"/>, but emits the text again when the language changes.</summary>
    public Observable<string> With(params object?[] values)
    {
        var text = this;
        return LocalizationUtils.Follow(() => text.F(values));
    }

    public Observable<string> InCapitals() => ((Observable<string>)this).Select(text => text.ToUpperInvariant());

    /// <summary>The first line of a text that consists of a heading and a body.</summary>
    public Observable<string> Heading() => SplitAtFirstLineBreak(part: 0);

    /// <summary>The text after the <see cref="Heading"/>.</summary>
    public Observable<string> BelowHeading() => SplitAtFirstLineBreak(part: 1);

    public override string ToString() => Text;

    private Observable<string> SplitAtFirstLineBreak(int part) =>
        ((Observable<string>)this).Select(text => text.Split('\n', 2).ElementAtOrDefault(part) ?? "");
}
