namespace Game.Ui.Controls.Buttons;

/// <summary>The companion of a button that repeats, faster and faster, while it is held.</summary>
public class ButtonWithLongTapExample : ButtonStateAndSounds
{
    private const float InitialHoldGap = 0.4f;
    private const float GapCoefficient = 0.75f;
    private const float MinGap = 0.01f;

    private float _holdGap = InitialHoldGap;

    public Action? LongEvent { private get; set; }

    protected override void Update()
    {
        // A button that locks while it is held, as when the money runs out, would go on clicking for nothing.
        if (Down && !Button.IsClickable) Down = false;
        if (!Down) _holdGap = InitialHoldGap;
        if (!TryUseHoldTime(_holdGap)) return;
        _holdGap = Math.Max(_holdGap * GapCoefficient, MinGap);
        LongEvent?.Invoke();
        Wobble?.WobbleOnClick();
    }
}
