namespace Game.Screens.Main.TopBars.Counters;

/// <summary>A counter that goes up with each icon that lands, ticking, and otherwise runs after its value.</summary>
public abstract class CurrencyFlyCounter(OxaStatType currency, Image icon) : CurrencyFlyingAnimationForOxa(currency, icon)
{
    /// <summary>From here on an amount shows no fraction.</summary>
    protected const double LeastWhole = 10;

    private readonly Gate.Double _displayedValue = new();
    private float _secondsToWait = 0.2f;

    public CommonSounds TickSound { get; init; } = CommonSounds.Ticking;

    /// <summary>Answers whether the player sees a change.</summary>
    public abstract bool TryUpdateText(bool playSound);

    protected override void FillInternal(ViewContext context)
    {
        base.FillInternal(context);
        LateUpdateReaction(() => TryUpdateText(playSound: false));
    }

    protected override void OnElementDone(CurrencyFlyingAnimationElement element)
    {
        base.OnElementDone(element);
        AnimatedValue.SetValue(AnimatedValue.GetWithoutUpdating() + element.VallueToCarry);
        Tick();
        TryUpdateText(playSound: true);
    }

    protected override void Update()
    {
        base.Update();
        if (!IsCurrentlyOnTop)
        {
            if (HasMoved()) TryUpdateText(playSound: false);
        }
        else if (_secondsToWait > 0)
        {
            _secondsToWait -= Time.DeltaTime;
        }
        else if (!IsAnimating && HasMoved() && TryUpdateText(AnimatedValue is { IsAnimatingThisFrame: true, AnimationIsAdditive: true }))
        {
            WobbleIcon();
        }
    }

    protected void Tick() => Sounds.PlayOneShot(TickSound);

    /// <summary>A large number runs for seconds without changing its text, so only its first digits are watched.</summary>
    private bool HasMoved()
    {
        var shown = AnimatedValue.GetWithoutUpdating();
        var lastDigit = Math.Pow(10, Math.Floor(Math.Log10(Math.Max(shown, 1))) - 3);
        return _displayedValue.TryChange(Math.Floor((shown >= LeastWhole ? Math.Floor(shown) : shown) / lastDigit) * lastDigit);
    }
}

/// <summary>The counter of an amount: money, crystals, knowledge or respect.</summary>
public sealed class CurrencyFlyAnimationWithText(OxaStatType currency, Image icon, Label valueText) : CurrencyFlyCounter(currency, icon)
{
    private bool _hasText;

    public override bool TryUpdateText(bool playSound)
    {
        var shown = AnimatedValue.GetWithoutUpdating();
        // On their way from one whole number to another, crystals and hats do not break into pieces.
        var isWhole = shown >= LeastWhole || (Currency != OxaStatType.Money && double.IsInteger(AnimatedValue.TargetValue));
        var text = (isWhole ? Math.Floor(shown + 1e-6) : shown).ToShortOxaString();
        if (_hasText && text == valueText.Text) return false;

        valueText.Text = text;
        if (_hasText && playSound) Tick();
        return _hasText = true;
    }
}
