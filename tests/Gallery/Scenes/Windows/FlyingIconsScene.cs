namespace Gallery.Scenes.Windows;

/// <summary>Coins fly from a button to a counter, which counts up once they have arrived.</summary>
internal sealed class FlyingIconsScene : Scene
{
    private const int Coins = 20;
    private const int CoinValue = 50;

    protected override IEnumerable<Step> Steps =>
    [
        new("collect", () => World.Tap("Earn"), Seconds: 0.6),
        new("running up", () => { }),
        new("arrived", () => { }, Seconds: 2),
    ];

    protected override void Build()
    {
        StartGame(TestGame.Playing);
        var counter = new Counter("coin", Palette.Money) { Place = Place.TopLeft(60, 60, 260, Counter.Height) };
        var purse = new Purse(counter.Amount) { FlySprite = Sprite.Get("icons/coin"), TargetToUpscale = counter.Icon };
        var collect = new ActionButton(ButtonType.CollectReward, "Collect") { Name = "Earn", Place = Place.BottomCentre(300, 400, 112) };
        purse.Place = Place.At(87, 96, 0, 0);
        purse.BindClick(collect, () => purse.Earn(collect));
        Show(new Box(Fills.Window) { CatchesPointer = true }, counter, collect, purse);
    }

    private sealed class Purse(Label amount) : CurrencyFlyingAnimationController
    {
        private readonly AnimatedValue _shown = new() { TargetValue = 280 };
        private readonly DelayToken _whileFlying = new("coins");

        public void Earn(GameObject source)
        {
            _shown.TargetValue += Coins * CoinValue;
            Spawn(new UiAnimationRequest(source), Coins, CoinValue);
        }

        protected override void OnStarted() => _shown.DelayTokens.Add(_whileFlying);

        protected override void Update()
        {
            base.Update();
            _whileFlying.IsNotDone = IsAnimating;
            amount.Text = NotationConverter.FormatNumber(_shown.UpdateAndGet(), 3);
        }
    }
}
