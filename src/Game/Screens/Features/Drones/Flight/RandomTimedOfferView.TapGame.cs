namespace Game.Screens.Features.Drones.Flight;

partial class RandomTimedOfferView
{
    private const float FocusSpeed = 2;
    private const float TapSlowDown = 0.25f;
    private const float HintAfterSeconds = 0.5f;
    private const float HintShakeSeconds = 0.1f;
    private const float HintShakeRadius = 30;

    private readonly Gate.PlexoTimeUnScaled _hintShake = new();
    private DronMinigameState _game = new(null);

    [Inject] private DroneGifts Gifts { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;
    [Inject] private ICurrencyAnimationService Flights { get; set; } = null!;

    private bool IsFocused => State == DronState.TapGame && _game.IsFocused;

    private void StartGame(DronePrototype? rules)
    {
        _game = new DronMinigameState(rules);
        _drone.HealthSegments = _game.MaxHealth;
    }

    private void FadeFocus() => ShowFocus(LerpUtils.LerpBySpeed(_focus.Alpha, IsFocused ? 1 : 0, FocusSpeed, unscaledTime: true));

    private void UpdateGame()
    {
        _game.Advance(Time.FullDeltaTime);
        _drone.SetHealth(_game.IsFocused ? (float)_game.Health / _game.MaxHealth : 0);
        _timer.Show((int)MathF.Round(_game.SecondsLeft), _game.SecondsLeft / _game.Duration);
        _hint.Active = _game is { IsFocused: true, SinceLastTap: > HintAfterSeconds };
        if (_hintShake.TryUpdateIfTimePassed(HintShakeSeconds)) _hint.GameObject.Position = Rng.InsideUnitCircle * HintShakeRadius;

        if (_game.HasBegun ? _game.SecondsLeft > 0 : _debugMode || Drones.ShouldShowDronOffer()) return;
        if (_debugMode)
        {
            _game.SecondsLeft = DebugGameSeconds;
            return;
        }

        var type = Drones.FlyingDroneInfo.Type;
        if (_game.HasBegun) Analytics.LogDroneOfferEndgame(type, _game.MaxHealth, _game.TotalWins, _game.TotalTaps);
        else Analytics.LogDroneDisappeared(type);
        SetState(DronState.Hidden);
    }

    private void TapAnywhere()
    {
        if (State == DronState.TapGame) TapInGame();
    }

    private void TapInGame()
    {
        _animator.Speed *= TapSlowDown;
        _drone.PushDrone();
        Sounds.PlayOneShot(CommonSounds.Ice);
        if (!_game.Tap()) return;
        var (stat, text) = Gifts.GrantWin(_game.Rules);
        _prize.PlayMessage("+" + text);
        Flights.RequestCurrencyAnimation(stat, _drone.DroneRoot);
    }
}
