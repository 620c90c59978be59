namespace Game.Ui.Controls.Rows;

/// <summary>The header above an <see cref="AccordionFoldout"/>. A click only runs the action that it was filled with.</summary>
public sealed class AccordionFoldoutHeader(FoldoutHeader button, AccordionFoldout list) : InnerViewGeneric<Action?>
{
    public FoldoutHeader Button => button;

    public bool Visible
    {
        get => Active;
        set
        {
            Active = value;
            list.Active = value;
        }
    }

    public bool Interactable
    {
        get => button.Interactable;
        set
        {
            button.Interactable = value;
            button.Arrow.Active = value;
        }
    }

    public bool IsOpen
    {
        get => list.IsVisible;
        set
        {
            list.IsVisible = value;
            button.IsOpen = value;
        }
    }

    protected override GameObject Layout() => button;

    protected override void FillInternal(Action? onClick, ViewContext context) => BindClick(button, onClick);
}
