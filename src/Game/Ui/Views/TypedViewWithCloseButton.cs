namespace Game.Ui.Views;

/// <summary>A window whose close button is bound once, for its whole life.</summary>
public abstract class TypedViewWithCloseButton : TypedView
{
    /// <summary>Set by the layout: a button, or a control that has one.</summary>
    protected Component? CloseButton { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CloseButton is null) Log.Error("Close Button Not Assigned");
        else BindClick(CloseButton, TryCloseView, collector: []);
    }
}
