namespace Game.Ui.Controls.Values;

/// <summary>An icon followed by a text. The size of the icon depends on the text style.</summary>
public sealed class IconLabel(string? icon, Words words, TextStyle style) : Component
{
    public Icon Icon { get; } = new(icon, style.Size * 1.4f);

    public Label Label { get; } = new(words, style);

    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>A green tick and a text, which replace the price button of something that the player owns.</summary>
    public static IconLabel Owned(Words words) => new("success", words, Style.RowText.OneLine.Centred.In(Palette.Good));

    protected override GameObject Layout() => new("IconLabel")
    {
        Components = [new Row { Gap = style.Size * 0.28f, Along = (Align)style.Align }],
        Children = [Icon, Label],
    };
}
