namespace Engine.Text;

/// <summary>How a label's text looks. Variants are made with <c>with</c> or the short forms below.</summary>
public sealed record TextStyle(float Size, FontWeight Weight = FontWeight.Medium)
{
    public Lettering Lettering { get; init; }
    public Color Color { get; init; } = Color.White;

    /// <summary>The colour of the rim and drop of fat letters, also of those made by a font tag.</summary>
    public Color RimColor { get; init; } = Color.Black;

    public bool IsItalic { get; init; }
    public bool IsUnderlined { get; init; }
    public bool IsStruck { get; init; }
    public LetterCase Case { get; init; }

    /// <summary>False for code and typed text, in which the typeface must not turn &lt;- into an arrow.</summary>
    public bool JoinsLetters { get; init; } = true;

    public TextAlign Align { get; init; }
    public VerticalAlign VerticalAlign { get; init; } = VerticalAlign.Middle;
    public TextFit Fit { get; init; }

    /// <summary>From baseline to baseline, as a multiple of the size.</summary>
    public float LineHeight { get; init; } = 1.3f;

    /// <summary>Makes all digits equally wide, so that a changing number does not move.</summary>
    public bool TabularDigits { get; init; }

    public TextStyle Left => this with { Align = TextAlign.Left };
    public TextStyle Centred => this with { Align = TextAlign.Centre };
    public TextStyle Right => this with { Align = TextAlign.Right };
    public TextStyle Top => this with { VerticalAlign = VerticalAlign.Top };
    public TextStyle OneLine => this with { Fit = TextFit.Shrink };
    public TextStyle Tabular => this with { TabularDigits = true };

    public TextStyle In(Color color) => this with { Color = color };
}

/// <summary>The weights of the typeface.</summary>
public enum FontWeight { Regular, Medium, SemiBold, Bold }

/// <summary>Plain letters, slightly thickened bold ones, or thick ones with a rim that is extended downwards.</summary>
public enum Lettering { Plain, Flat, Fat }

/// <summary>How letters are shown, whatever their case in the text. Small capitals stand for lower-case letters.</summary>
public enum LetterCase { AsWritten, Upper, Lower, SmallCapitals }

/// <summary>
/// The horizontal alignment of lines. Justified lines fill the width, but for the last one of a paragraph, which is aligned left.
/// </summary>
public enum TextAlign { Left, Centre, Right, Justified }

/// <summary>The vertical alignment of the lines.</summary>
public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>What a text does when its rectangle is too small.</summary>
public enum TextFit
{
    /// <summary>Breaks into lines of about equal length, and shrinks if a word is too wide or there are too many lines.</summary>
    Wrap,

    /// <summary>Shrinks. Only a line feed starts a new line.</summary>
    Shrink,

    /// <summary>Shrinks to 75 %, then breaks into two lines of at most 86 %.</summary>
    ShrinkThenBreak,

    /// <summary>Keeps its size and extends beyond the rectangle.</summary>
    Overflow,

    /// <summary>Breaks into lines and keeps its size. Words that are too wide are split, and the lines may be too high together.</summary>
    WrapOnly,

    /// <summary>Keeps its size. Lines that are too long end in an ellipsis.</summary>
    Truncate,
}
