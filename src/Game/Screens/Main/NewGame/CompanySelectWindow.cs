using Game.Screens.Main.Characters;
using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.NewGame;

/// <summary>Shows the player's character and starts the game with an IT company.</summary>
public sealed class CompanySelectWindow : TypedViewWithCloseButton
{
    private readonly CharacterControllerView _boy = new() { Active = false };
    private readonly CharacterView _girl = new(Gender.female) { Name = "Girl", Active = false };
    private readonly Label _characterName = new(Style.PlayerName) { ReadsTags = false };
    private readonly ActionButton _startButton = StartStage.StartButton();
    private readonly SquareButton _closeButton = SquareButton.CloseScreen();

    public override ViewType Type => ViewType.CompanySelectWindowView;

    protected override Button CloseButton => _closeButton;

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    protected override GameObject Layout() => new StartStage(Texts.UiCompanyTitle)
    {
        Children =
        [
            new Parcel(new GameObject("Founder") { Children = [_boy, _girl] })
            {
                Place = StartStage.Spot(0),
                Children =
                [
                    new Paper
                    {
                        IsTaped = true,
                        Place = Place.Centre(320, 112),
                        Children = [new Label(Texts.UiCompanyIt, Style.Tooltip.Centred) { Place = Place.Inset(Space.S) }],
                    },
                ],
            },
            new NameBadge(_characterName),
            _startButton,
            _closeButton,
        ],
    };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_startButton, OnStartButton);
        _characterName.Text = Player.DisplayName;

        var founder = new CharacterViewData(Level: 0);
        _girl.Active = Player.Gender == Gender.female;
        _boy.Active = !_girl.Active;
        if (_girl.Active) _girl.Fill(founder);
        else _boy.Fill(new CharacterControllerData(founder), context);
    }

    private void OnStartButton()
    {
        if (!IsOnTop) return;
        Player.CompanyType = CompanyType.IT;
        Player.Activate();
        Analytics.LogCareerSelected(Player.CompanyType);
        Analytics.LogGameStarted();
        ViewService.Show<MainMenuWindowView.Data>(clearStack: true);
    }
}
