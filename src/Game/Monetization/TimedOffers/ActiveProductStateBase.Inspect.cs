using static Tarnwick.Inspect.duvo;

namespace Oxa.IsActiveInShop;

public abstract partial class ActiveProductStateBase : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    /// <summary>Whether the offer can be bought now. Unlike <see cref="IsActive"/>, reading it does not start the offer.</summary>
    internal bool IsOnSale => Started && IsActiveInternal();

    string IGotReadOnlyName.GetReadOnlyName() => $"ID: {Prototype.ID}";

    public virtual void Inspect()
    {
        _trigger.GetNameForInspector().DuvoLabel().Nl();
        Prototype.Nested_Inspect().Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        (_trigger.CheckStart() ? PageIcon.Done : PageIcon.Wait).Draw("Trigger", defaultButtonSize);
        (IsOnSale ? PageIcon.Active : PageIcon.InActive).Draw("Active", defaultButtonSize);
        if (this.GetNameForInspector().DuvoLabel().ClickLabel()) edited = index;
        if (this is TimedProductState && !IsOnSale && PageIcon.Play.Click("Start")) OnStart();
        if (PageIcon.Enter.Click()) edited = index;
    }
}
