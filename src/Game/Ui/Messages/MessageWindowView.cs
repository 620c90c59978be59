namespace Game.Ui.Messages;

/// <summary>A small popup with a message and a row of buttons. If it has a title, it also has a host and larger buttons.</summary>
public abstract partial class MessageWindowView : TypedViewWithCloseButton
{
    protected const string NoDataTitle = "No Data";
    protected const string NoDataDesc = "Window was called with no data";

    private ButtonSize _answerSize = ButtonSize.M;

    protected override Button CloseButton => _frame.CloseButton;

    [Inject] private IPlayerService Player { get; set; } = null!;

    /// <summary>Sets the message and removes all buttons. Call <see cref="AddAnswer"/> afterwards.</summary>
    protected void ShowMessage(string? title, string desc, PopupHost host)
    {
        var hasTitle = !string.IsNullOrEmpty(title);
        _frame.TitleWords = title;
        _frame.Host = hasTitle ? host.For(Player.Gender) : null;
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
