/*
 * Turns its data into a message and two buttons, using the helpers of MessageWindowView.
 * ShowMessage must come first, because it clears the old buttons and sets the size of the new
 * ones.
 */
namespace Game.Ui.Messages;

/// <summary>A yes-or-no question with the safe answer on the right. Closing the window runs neither action.</summary>
public sealed class AcceptWindowView : MessageWindowView
{
    public override ViewType Type => ViewType.AcceptWindowView;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        // Missing data, or data of another type, gives a placeholder question whose actions are
        // null.
        var question = data as AcceptWindowViewData ?? new AcceptWindowViewData(NoDataTitle, NoDataDesc);
        ShowMessage(question.Title, question.Desc, question.Host);
        if (question.IsDestructive)
        {
            // The button added last stands on the right, and the Action kind also brings the OK
            // sound.
            AddConfirm(ButtonType.Quiet).Icon = "fail";
            AddCancel(ButtonType.Action);
        }
        else
        {
            AddCancel(ButtonType.Quiet);
            AddConfirm(ButtonType.Action);
        }

        ActionButton AddConfirm(ButtonType kind) =>
            AddAnswer("Confirm", kind, question.ConfirmWords, () => Answer(question.OnConfirmAction));
        ActionButton AddCancel(ButtonType kind) => AddAnswer("Cancel", kind, question.CancelWords, () => Answer(question.OnCancelAction));
    }

    private void Answer(Action? action)
    {
        // The action runs before the window tries to close, the reverse of the alert's OK button.
        Log.Guard(action, this);
        TryCloseView();
    }
}
