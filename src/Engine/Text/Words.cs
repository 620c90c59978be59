using R3;

namespace Engine.Text;

/// <summary>What a label or control is to say: a fixed string, or a text that changes, as with the language.</summary>
public readonly record struct Words(string? Fixed, Observable<string>? Changing = null)
{
    public bool IsEmpty => Changing is null && string.IsNullOrEmpty(Fixed);

    public static implicit operator Words(string? text) => new(text);

    public static implicit operator Words(Observable<string> text) => new(null, text);
}
