namespace Game.Ui.Styles;

/// <summary>
/// All text styles. Fat text has thick letters with a dark rim, is centred, and shrinks or breaks into two lines if it is too long.
/// Plain text is left-aligned and wraps.
/// Vary them with <c>.In(Palette.Money)</c>, <c>.Left</c>, <c>.Centred</c>, <c>.Right</c>, <c>.OneLine</c> and <c>.Tabular</c>.
/// </summary>
public static class Style
{
    public static readonly TextStyle Giant = Fat(176);
    public static readonly TextStyle Headline = Fat(124);
    public static readonly TextStyle Huge = Fat(104);
    public static readonly TextStyle Prize = Fat(84);
    public static readonly TextStyle Amount = Fat(64);
    public static readonly TextStyle WindowTitle = Fat(56);
    public static readonly TextStyle PopupTitle = Fat(50);
    public static readonly TextStyle Heading = Fat(46);
    public static readonly TextStyle CardTitle = Fat(42);
    public static readonly TextStyle Value = Fat(38);
    public static readonly TextStyle Number = Fat(36);
    public static readonly TextStyle ItemName = Fat(34).Left with { LineHeight = 1.18f };
    public static readonly TextStyle Small = Fat(32);
    public static readonly TextStyle OfferName = Fat(30) with { LineHeight = 1 };
    public static readonly TextStyle Tiny = Fat(27);

    public static readonly TextStyle Lead = Plain(44, FontWeight.Bold);
    public static readonly TextStyle Figure = Plain(38, FontWeight.Bold).OneLine;
    public static readonly TextStyle RowTitle = Plain(36, FontWeight.Bold);
    public static readonly TextStyle RowText = Plain(34, FontWeight.Bold);
    public static readonly TextStyle Strong = Plain(32, FontWeight.Bold);
    public static readonly TextStyle Progress = Plain(34, FontWeight.Medium).OneLine;
    public static readonly TextStyle Body = Plain(32, FontWeight.Medium);
    public static readonly TextStyle Message = Body.Centred;
    public static readonly TextStyle Caption = Plain(30, FontWeight.SemiBold);
    public static readonly TextStyle Detail = Plain(29, FontWeight.Bold);
    public static readonly TextStyle Second = Plain(28, FontWeight.Medium).In(Palette.Mist);
    public static readonly TextStyle Note = Plain(26, FontWeight.SemiBold).In(Palette.Mist);
    public static readonly TextStyle SmallTime = Plain(24, FontWeight.Bold).OneLine.Tabular.In(Palette.Best) with { LineHeight = 1 };

    public static readonly TextStyle PlayerName = Plain(66, FontWeight.Bold).OneLine.Centred.In(Palette.Ink);
    public static readonly TextStyle PaperPrize = Flat(64).In(Palette.Ink);
    public static readonly TextStyle PaperHeading = Lead.In(Palette.Ink);
    public static readonly TextStyle PaperTitle = RowTitle.In(Palette.Ink);
    public static readonly TextStyle Speech = Plain(32, FontWeight.SemiBold).In(Palette.Ink);
    public static readonly TextStyle Guide = Plain(40, FontWeight.Bold).In(Palette.Ink).Centred with { LineHeight = 1.35f };
    public static readonly TextStyle Tooltip = Plain(30, FontWeight.Bold).In(Palette.Ink);
    public static readonly TextStyle PaperSecond = Plain(29, FontWeight.SemiBold).In(Palette.PaperSecond);
    public static readonly TextStyle PaperNote = Note.In(Palette.PaperSecond);
    public static readonly TextStyle PaperAmount = Plain(30, FontWeight.Bold).In(Palette.PaperAmount);

    /// <summary>Fat text without a rim, for pills and tags.</summary>
    public static readonly TextStyle Tag = Flat(30);

    public static readonly TextStyle Discount = Flat(36).In(Palette.Ink);

    /// <summary>The style of the same text on a disabled control.</summary>
    public static TextStyle Disabled(TextStyle style) => style with { Lettering = Lettering.Flat, Color = Palette.DisabledText };

    /// <summary>Only for controls whose text size depends on their height. Windows use the named styles.</summary>
    public static TextStyle Fat(float size) => Plain(size, FontWeight.Bold) with
    {
        Lettering = Lettering.Fat,
        Align = TextAlign.Centre,
        Fit = TextFit.ShrinkThenBreak,
        LineHeight = 1.1f,
    };

    /// <inheritdoc cref="Fat"/>
    public static TextStyle Flat(float size) => Fat(size).OneLine with { Lettering = Lettering.Flat };

    /// <inheritdoc cref="Fat"/>
    public static TextStyle Plain(float size, FontWeight weight) => new(size, weight) { RimColor = Palette.Ink };
}
