/*
 * Builds the page and exposes its parts, which IdfaViewApi fills anew for each text it shows,
 * while listening to the OK button.
 */
namespace Game.Ui.Consent;

/// <summary>One page of the tracking explanation: a title, a picture, a text and an OK button.</summary>
public sealed class IdfaView : Component
{
    /// <summary>
    /// Picked by page index, so 0 gives "premium". IdfaViewApi falls back to the first entry beyond
    /// the end, so the list must not be empty.
    /// </summary>
    public static readonly IReadOnlyList<string> Icons = ["premium", "ad", "lock"];

    private readonly PopupFrame _frame = new(width: PopupFrame.Medium) { HasClose = false, Ground = { Active = false } };

    public TapeTitle Title => _frame.Title;
    public Icon InfoIcon { get; } = new(null, 200);
    public Label Info { get; } = new(Style.Message);
    public ActionButton Ok { get; } = new(ButtonType.Action, Texts.UiAcceptWindowOk) { Name = "Ok", Width = 320 };

    protected override GameObject Layout()
    {
        _frame.Padding = new Insets(Space.XXL, 156, Space.XXL, Space.XL);
        _frame.Panel.AddChild(new Column { Gap = Space.XL, Children = [InfoIcon, Info, Ok] });
        return _frame;
    }
}
