using R3;

namespace Engine.Text;

/// <summary>The text of a label or control: a fixed string, or one that changes, for example with the language.</summary>
public readonly record struct Words(string? Fixed, Observable<string>? Changing = null)
{
    public bool IsEmpty => Changing is null && string.IsNullOrEmpty(Fixed);

    public static implicit operator Words(string? text) => new(text);

    public static implicit operator Words(Observable<string> text) => new(null, text);
}
