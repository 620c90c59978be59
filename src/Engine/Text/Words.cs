using R3;

namespace Engine.Text;

/// <summary>What a label or control is given to say: a fixed string, or a text that changes, such as one that follows the language.</summary>
public readonly record struct Words(string? Fixed, Observable<string>? Changing = null)
{
    public bool IsEmpty => Changing is null && string.IsNullOrEmpty(Fixed);

    public static implicit operator Words(string? text) => new(text);

    public static implicit operator Words(Observable<string> text) => new(null, text);

    /// <summary>The same words, changed in the same way whenever they change.</summary>
    public Words Select(Func<string, string> change) => Changing is null ? change(Fixed ?? "") : Changing.Select(change);
}
