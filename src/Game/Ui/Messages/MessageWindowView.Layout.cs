/*
 * Builds the frame and keeps the parts that ShowMessage and AddAnswer fill. They are null until
 * Layout has run.
 */
namespace Game.Ui.Messages;

partial class MessageWindowView
{
    /// <summary>
    /// Two answers and their gap take 306 + 20 + 306 = 632.
    /// </summary>
    private const float AnswerWidth = 306;

    private PopupFrame _frame = null!;
    private Label _message = null!;
    private Row _answers = null!;

    protected override GameObject Layout() => _frame = new PopupFrame
    {
        Padding = (Space.L, Space.XL),
        Gap = Space.XXL,
        Children =
        [
            new Column { Padding = (Space.XL, 0), Children = [_message = new Label(Style.Message)] },
            _answers = new Row { Gap = 20, Along = Align.Centre },
        ],
    };
}
