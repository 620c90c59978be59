using Game.App.Examples;

namespace Game.Screens.Features.Examples;

/// <summary>An example of a window: it shows values of services as they change, and calls services when buttons are clicked.</summary>
public sealed partial class MainMenuWindowViewExample : TypedViewWithCloseButton
{
    private const int MoneyForPlus = 5;

    public override ViewType Type => ViewType.MainMenuWindowViewExample;

    [Inject] private IPlayerServiceExample Example { get; set; } = null!;
    [Inject] private IMusicService Music { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        Music.Play([AudioPaths.MusicGroup.PianoAmbientClip, AudioPaths.MusicGroup.JazzAmbientClip]);
        BindClick(_plusButton, AddScore);
        BindClick(_clickClipButton, static () => { });
        BindClick(_cancelClipButton, static () => { });
        BindClick(_pianoButton, () => Music.Play(AudioPaths.MusicGroup.PianoAmbientClip));
        BindClick(_jazzClipButton, () => Music.Play(AudioPaths.MusicGroup.JazzAmbientClip));
        SubscribeToScore();
        Subscribe(Money.Money.Current, money =>
        {
            _money.Text = $"Money: {money.ToShortOxaString()}";
            _exampleScoreAlertView.Check(AlertType.MoneyExampleAlert);
        });
        Subscribe(Money.PremiumMoney.Current, crystals => _crystal.Text = $"Crystal: {crystals.ToShortOxaString()}");
    }

    private void AddScore()
    {
        Example.AddScore();
        _randomName.Text = $"{Texts.NameId.Text} {Example.GetRandomName()}";
        Money.Money.Add(MoneyForPlus);
    }

    private void SubscribeToScore()
    {
        var events = 0;
        Subscribe(Example.ScoreCell, score => _scoreCellText.Text = $"ScoreCell: {score}");
        Subscribe(Example.ScoreStream, score =>
        {
            _scoreStreamText.Text = $"ScoreStream: {score}";
            _scoreEmptyStream.Text = $"ScoreEmptyStream: {events}";
            events++;
        });
    }
}
