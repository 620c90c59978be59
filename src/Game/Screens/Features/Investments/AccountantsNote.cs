namespace Game.Screens.Features.Investments;

/// <summary>What the accountant has to say about the last stake. It is great news either way.</summary>
public sealed class AccountantsNote : Paper
{
    private const int Wordings = 3;

    private readonly Label _news = new(Style.Speech);
    private int _wording = Rng.Range(0, Wordings);

    /// <summary>The wordings take turns.</summary>
    public void Show(bool isWon)
    {
        _wording = _wording % Wordings + 1;
        (_news.Words, Active) = (new LocalizationConst($"ui.invest.{(isWon ? "won" : "lost")}.{_wording}"), true);
    }

    protected override GameObject Layout() => new("AccountantsNote")
    {
        Components = [new Column { Padding = (40, 18) }],
        Children = [_news, new Label(Texts.UiInvestAccountant, Style.PaperNote.Right)],
    };
}
