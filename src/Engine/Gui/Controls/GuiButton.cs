namespace Engine.Gui.Controls;

/// <summary>A control that reports its clicks to its page.</summary>
internal class GuiButton : GuiControl
{
    private readonly ClickHandler _clickHandler;

    // A developer who clicks quickly down a list means each of its lines, also while it grows shorter.
    public GuiButton() => _clickHandler = new ClickHandler(this) { TakesEveryPress = true };

    public override bool IsInteractive => true;

    protected override PressState State => _clickHandler.State;

    protected override void OnAttached() => GameObject.Add(_clickHandler);

    private sealed class ClickHandler(GuiButton button) : Pressable
    {
        public override void OnPointerDown(PointerEvent pointer)
        {
            base.OnPointerDown(pointer);
            button.Page.Hold(button);
        }

        protected override void Activate() => button.Page.ReportClick(button);

        protected override void OnStateChanged() => button.MarkDirty();
    }
}

/// <summary>One button of a toolbar.</summary>
internal sealed class GuiTab : GuiButton
{
    public override string Description => IsOn ? $"•{Text}" : Text;
}
