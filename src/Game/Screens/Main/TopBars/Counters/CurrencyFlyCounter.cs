namespace Game.Screens.Main.TopBars.Counters;

/// <summary>Base of the animated counters. The number increases with each icon that arrives, and otherwise follows its value.</summary>
public abstract partial class CurrencyFlyCounter(OxaStatType currency, Image icon) : CurrencyFlyingAnimationForOxa(currency, icon)
{
    /// <summary>The smallest value that is shown without decimals.</summary>
    protected const double LeastWhole = 10;

    private readonly Gate.Double _displayedValue = new();
    private float _secondsToWait = 0.2f;
    private bool _isRising;

    public CommonSounds TickSound { get; set; } = CommonSounds.Ticking;

    /// <summary>Updates the text and returns whether it changed visibly.</summary>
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

        if (Currency == OxaStatType.Respect) CelebrateGain();
    }

    protected void Tick()
    {
        if (!IsBelowVideo) Sounds.PlayOneShot(TickSound);
    }

    private void CelebrateGain()
    {
        var wasRising = _isRising;
        _isRising = IsAnimating || AnimatedValue is { IsAnimatingThisFrame: true, AnimationIsAdditive: true };
        if (wasRising && !_isRising && IsCurrentlyOnTop) Sounds.PlayOneShot(CommonSounds.Respect);
    }

    /// <summary>
    /// Whether the first four digits have changed. The text shows no more of them, so comparing the whole number would update it in every
    /// frame.
    /// </summary>
    private bool HasMoved()
    {
        var shown = AnimatedValue.GetWithoutUpdating();
        var lastDigit = Math.Pow(10, Math.Floor(Math.Log10(Math.Max(shown, 1))) - 3);
        return _displayedValue.TryChange(Math.Floor((shown >= LeastWhole ? shown.RoundDown() : shown) / lastDigit) * lastDigit);
    }
}

/// <summary>The counter of money, crystals, knowledge or respect.</summary>
public sealed class CurrencyFlyAnimationWithText(OxaStatType currency, Image icon, Label valueText) : CurrencyFlyCounter(currency, icon)
{
    private bool _hasText;

    public override bool TryUpdateText(bool playSound)
    {
        var shown = AnimatedValue.GetWithoutUpdating();
        // Only money is shown with decimals while the number moves between two whole values.
        var isWhole = shown >= LeastWhole || (Currency != OxaStatType.Money && double.IsInteger(AnimatedValue.TargetValue));
        var text = (isWhole ? shown.RoundDown() : shown).ToOwnedOxaString();
        if (_hasText && text == valueText.Text) return false;

        valueText.Text = text;
        if (_hasText && playSound) Tick();
        _hasText = true;
        return true;
    }
}
