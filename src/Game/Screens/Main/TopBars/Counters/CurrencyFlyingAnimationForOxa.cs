namespace Game.Screens.Main.TopBars.Counters;

/// <summary>Turns the gains of one currency into icons that fly to the middle of its place, and holds the shown number meanwhile.</summary>
public class CurrencyFlyingAnimationForOxa : CurrencyFlyingAnimationController
{
    private const int MostIcons = 60;
    private const float LeastGain = 0.01f;

    private DelayToken? _hold;

    /// <param name="icon">The counter's icon: its picture is what flies, and it swells at each arrival.</param>
    public CurrencyFlyingAnimationForOxa(OxaStatType currency, Image icon)
    {
        (Currency, FlySprite, TargetToUpscale) = (currency, icon.Sprite, icon.GameObject);
        AnimatedValue = Flights.GetAnimatedVaue(currency);
    }

    public bool IsCurrentlyOnTop => ViewContexCurrent.IsOnTop;

    protected OxaStatType Currency { get; }

    protected AnimatedValue AnimatedValue { get; }

    [Inject] protected IPlayerService Player { get; private set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private ICurrencyAnimationService Flights { get; set; } = null!;

    private ReactiveProperty<double>? Source => Currency.HeldIn(Player, Money);

    protected override void FillInternal(ViewContext context)
    {
        if (Source is not { } source) return;
        LateUpdateBind(source);
        LateUpdateBind(Flights.AnimationRequests);
        LateUpdateReaction(() =>
        {
            AnimatedValue.TargetValue = source.Value;
            if (Flights.TryGetAnimationRequest(Currency, out var request)) LetGainFly(request);
        });
    }

    protected override void Update()
    {
        base.Update();
        _hold?.IsNotDone = IsAnimating;
        if (!IsAnimating) AnimatedValue.UpdateAndGet();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _hold?.Dispose();
    }

    private void LetGainFly(UiAnimationRequest request)
    {
        var (target, shown) = (AnimatedValue.TargetValue, AnimatedValue.GetWithoutUpdating());
        var gain = target - shown - ValueInTheAnimation;
        if (gain < LeastGain)
        {
            Log.Info($"Target: {target} Current: {shown}, InAnimation: {ValueInTheAnimation}");
            return;
        }

        if (_hold is null or { IsDisposed: true }) AnimatedValue.DelayTokens.Add(_hold = CreateDelayToken("Animating Stuff"));
        request.Handled = _hold.IsNotDone = true;
        var count = Math.Max(1, (int)Math.Min(gain, (MostIcons - UnfinishedAnimations) / 2));
        Spawn(request, count, gain / count);
    }
}
