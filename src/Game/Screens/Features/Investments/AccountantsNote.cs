namespace Game.Screens.Features.Investments;

/// <summary>The accountant's comment on the result of the last investment. It is cheerful even after a loss.</summary>
public sealed class AccountantsNote : Paper
{
    private const int Wordings = 3;

    private readonly Label _news = new(Style.Speech);
    private int _wording = Rng.Range(0, Wordings);

    /// <summary>Shows the next wording for a win or a loss.</summary>
    public void Show(bool isWon)
    {
        _wording = _wording % Wordings + 1;
        _news.Words = new LocalizationConst($"ui.invest.{(isWon ? "won" : "lost")}.{_wording}");
        Active = true;
    }

    protected override GameObject Layout() => new("AccountantsNote")
    {
        Components = [new Column { Padding = (40, 18) }],
        Children = [_news, new Label(Texts.UiInvestAccountant, Style.PaperNote.Right)],
    };
}
