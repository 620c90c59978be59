namespace Game.Ui.Views;

/// <summary>A window whose close button is bound once, for its whole life.</summary>
public abstract class TypedViewWithCloseButton : TypedView
{
    /// <summary>That of its frame; a window without a frame names its own.</summary>
    protected virtual Button? CloseButton => GameObject.GetInChildren<IFrame>(includeInactive: true)?.CloseButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CloseButton is { } button) BindClick(button, TryCloseView, collector: []);
        else Log.Error("Close Button Not Assigned");
    }

    protected override void FillInternal(ViewData data, ViewContext context) { }
}
