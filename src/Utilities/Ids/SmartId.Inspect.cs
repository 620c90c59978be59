/*
 * Draws the editing interface of entity references. The full panel and the list row both go
 * through InspectSelectPart, which offers a choice only while there is a table and otherwise
 * writes a note. The two generic classes supply that choice, by key for text ids and by position
 * for number ids.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public abstract partial class SmartId : IDUVO, IDUVO_ListInspect
{
    public virtual void Inspect()
    {
        InspectSelectPart().Nl();
        "REFERENCED OBJECT".DuvoLabel(Styles.ListLabel).Nl();
        if (FindEntity() is { } entity) entity.Try_Nested_Inspect();
        else "ID {0} not found in Prototypes".F(IdValue).DuvoLabel().Nl();
    }

    public virtual void InspectInList(ref int edited, int ind)
    {
        InspectCopyPaste();
        InspectSelectPart();
        if (this.Click_Enter_Attention().Nl()) edited = ind;
    }

    /// <summary>The choice of an entity.</summary>
    public ChangesToken InspectSelectPart()
    {
        if (HasEntities) return SelectEntity();

        "NO PROTS".DuvoLabel().Write();
        return ChangesToken.False;
    }

    private protected abstract ChangesToken SelectEntity();

    private protected abstract void InspectCopyPaste();
}

[Serializable]
public abstract partial class SmartStringIdGeneric<TValue>
{
    private protected override void InspectCopyPaste()
    {
        // C# does not allow this to be passed by ref in a class, so a local holds the reference.
        var self = this;
        CopyPaste.InspectOptionsFor(ref self);
    }

    private protected override ChangesToken SelectEntity()
    {
        // The dictionary's Select needs a key that is not null. Since Id is written only after a
        // choice, a null Id stays null while it is merely drawn.
        var id = Id ?? "";
        var token = Select(ref id, GetEnities());
        if (token) Id = id;
        return token;
    }
}

[Serializable]
public abstract partial class SmartIntIdGeneric<TValue>
{
    private protected override void InspectCopyPaste()
    {
        var self = this;
        CopyPaste.InspectOptionsFor(ref self);
    }

    private protected override ChangesToken SelectEntity() => Select_Index(ref Id, GetEnities()!);
}
