namespace Game.Ui.Views;

/// <summary>A window with a close button.</summary>
public abstract class TypedViewWithCloseButton : TypedView
{
    /// <summary>The close button of the window's <see cref="IFrame"/>. A window without one overrides this property.</summary>
    protected virtual Button? CloseButton => GameObject.GetInChildren<IFrame>(includeInactive: true)?.CloseButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CloseButton is { } button) BindClick(button, TryCloseView, collector: []);
        else Log.Error("Close Button Not Assigned");
    }

    protected override void FillInternal(ViewData data, ViewContext context) { }
}
