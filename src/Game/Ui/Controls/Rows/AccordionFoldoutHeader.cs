namespace Game.Ui.Controls.Rows;

/// <summary>The header above a foldout. A click runs the action that it was filled with; its owner decides what opens.</summary>
public sealed class AccordionFoldoutHeader(FoldoutHeader button, AccordionFoldout list) : InnerViewGeneric<Action?>
{
    public FoldoutHeader Button => button;

    public bool Visible
    {
        get => Active;
        set => Active = list.Active = value;
    }

    public bool Interactable
    {
        get => button.Interactable;
        set => button.Interactable = button.Arrow.Active = value;
    }

    public bool IsOpen
    {
        get => list.IsVisible;
        set => list.IsVisible = button.IsOpen = value;
    }

    protected override GameObject Layout() => button;

    protected override void FillInternal(Action? onClick, ViewContext context) => BindClick(button, onClick);
}
