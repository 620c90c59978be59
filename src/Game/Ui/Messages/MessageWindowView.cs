namespace Game.Ui.Messages;

/// <summary>A small popup with a few words and a row of answers. Only one with a title has a host, and room for large buttons.</summary>
public abstract partial class MessageWindowView : TypedViewWithCloseButton
{
    protected const string NoDataTitle = "No Data";
    protected const string NoDataDesc = "Window was called with no data";

    private ButtonSize _answerSize = ButtonSize.M;

    protected override Button CloseButton => _frame.CloseButton;

    /// <summary>Shows the message, with no answers yet.</summary>
    protected void Say(string? title, string desc, PopupHost host)
    {
        var hasTitle = !string.IsNullOrEmpty(title);
        _frame.TitleWords = title;
        _frame.Host = hasTitle ? host : null;
        _message.Text = desc;
        _answerSize = hasTitle ? ButtonSize.M : ButtonSize.S;
        _answers.GameObject.DestroyChildren();
    }

    protected ActionButton AddAnswer(string name, ButtonType kind, Words words, Action chosen)
    {
        var answer = _answers.GameObject.AddChild(new ActionButton(kind, words, _answerSize) { Name = name, Width = AnswerWidth });
        if (kind == ButtonType.Action) answer.Feedback.ClickSound = CommonSounds.OkButton;
        BindClick(answer, chosen);
        return answer;
    }
}
