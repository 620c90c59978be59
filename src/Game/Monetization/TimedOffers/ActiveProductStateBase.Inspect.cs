using static Tarnwick.Inspect.duvo;

namespace Oxa.IsActiveInShop;

using Icon = Tarnwick.Inspect.Icon;

public abstract partial class ActiveProductStateBase : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    /// <summary>The same as <see cref="IsActive"/>, but looking at it does not start the offer.</summary>
    internal bool IsOnSale => Started && IsActiveInternal();

    string IGotReadOnlyName.GetReadOnlyName() => $"ID: {Prototype.ID}";

    public virtual void Inspect()
    {
        _trigger.GetNameForInspector().DuvoLabel().Nl();
        Prototype.Nested_Inspect().Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        (_trigger.CheckStart() ? Icon.Done : Icon.Wait).Draw("Trigger", defaultButtonSize);
        (IsOnSale ? Icon.Active : Icon.InActive).Draw("Active", defaultButtonSize);
        if (this.GetNameForInspector().DuvoLabel().ClickLabel()) edited = index;
        if (this is TimedProductState && !IsOnSale && Icon.Play.Click("Start")) OnStart();
        if (Icon.Enter.Click()) edited = index;
    }
}
