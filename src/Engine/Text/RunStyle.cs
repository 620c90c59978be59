namespace Engine.Text;

/// <summary>The style of a letter: the label's, changed by the tags around it.</summary>
/// <param name="Color">Null for the label's own colour.</param>
internal readonly record struct RunStyle(
    float Size, FontWeight Weight, Lettering Lettering, Color? Color = null,
    bool Italic = false, bool Struck = false, bool Underlined = false, LetterCase Case = LetterCase.AsWritten)
{
    public Typeface Typeface => Typeface.Of(Lettering == Lettering.Plain ? Weight : FontWeight.Bold);
}
