namespace Game.Ui.Controls.Values;

/// <summary>An icon and the words after it, for when either changes by itself. The icon grows with the text.</summary>
public sealed class IconLabel(string? icon, Words words, TextStyle style) : Component
{
    public Icon Icon { get; } = new(icon, style.Size * 1.4f);

    public Label Label { get; } = new(words, style);

    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>A tick and its word, in place of the button of something that has been bought.</summary>
    public static IconLabel Owned(Words words) => new("success", words, Style.RowText.OneLine.Centred.In(Palette.Good));

    protected override GameObject Layout() => new("IconLabel")
    {
        Components = [new Row { Gap = style.Size * 0.28f, Along = (Align)style.Align }],
        Children = [Icon, Label],
    };
}
