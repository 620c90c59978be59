/*
 * Shows the hub's state, and lets derived components replace or extend that page.
 */
namespace Game.Ui.Views;

public abstract partial class ReactiveHubBehaviour : IDUVO
{
    public virtual void Inspect() => Hub.Nested_Inspect().Nl();
}
