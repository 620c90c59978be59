using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The position of the element in which a list was last found to have a problem.</summary>
    public static int LastNeedAttentionIndex { get => Pass.LastNeedAttentionIndex; private set => Pass.LastNeedAttentionIndex = value; }

    public static bool NeedsAttention(object? el, [NotNullWhen(true)] out string? msg) =>
        (msg = (el as INeedAttention)?.NeedAttention()) is not null;

    /// <summary>The first problem in a list, or null.</summary>
    /// <param name="canBeNull">Whether the list and its elements can be null without being a problem.</param>
    public static string? NeedsAttention(IList? list, string listName = "list", bool canBeNull = false)
    {
        if (list is null) return canBeNull ? null : $"{listName} is Null";

        for (var i = 0; i < list.Count; i++)
        {
            var problem =
                list[i].IsNullOrDestroyed_Obj() ? canBeNull ? null : $"{i} element in {listName} is NULL"
                : NeedsAttention(list[i], out var msg) ? $" {msg} on {i}:{list[i].GetNameForInspector()}"
                : null;
            if (problem is null) continue;

            LastNeedAttentionIndex = i;
            return problem;
        }

        return null;
    }

    public static bool NeedsAttention(IList? list, [NotNullWhen(true)] out string? message, string listName = "list",
        bool canBeNull = false) =>
        (message = NeedsAttention(list, listName, canBeNull)) is not null;

    /// <summary>Returns the object's warning, preceded by its name.</summary>
    public static bool TryGetAttentionMessage<T>(this T? attention, [NotNullWhen(true)] out string? warningMsg, bool canBeNull = false)
        where T : INeedAttention
    {
        if (attention.IsNullOrDestroyed_Obj())
        {
            warningMsg = canBeNull ? null : $"{typeof(T).ToDuvoStringType()} is null";
        }
        else
        {
            var message = attention.NeedAttention();
            warningMsg = message.IsNullOrEmpty() ? null : $"{attention.GetNameForInspector()}: {message}";
        }

        return warningMsg is not null;
    }

    /// <summary>Writes the object's warning, with a button that copies it.</summary>
    public static StateToken isAttentionWrite(this INeedAttention? attention, bool canBeNull = false)
    {
        var message = attention.IsNullOrDestroyed_Obj() ? canBeNull ? null : "Object is null" : attention.NeedAttention();
        if (message is null) return StateToken.False;

        if (Icon.Warning.Click("Copy to Clipboard")) SetCopyPasteBuffer(message);
        message.DuvoLabel(Styles.WarningText).Write();
        return StateToken.True;
    }

    /// <summary>Writes the warning of a page's object, if it has one that no page within it has written.</summary>
    public static void Nested_Inspect_Attention_MessageOnly(IDUVO inspected)
    {
        if (!NeedsAttention(inspected, out var message) || message == "" || message == Pass.NestedWarning) return;

        message.DuvoLabel().WriteWarning();
        Pass.NestedWarning = message;
    }

    /// <summary>A button that opens an object, with a warning beside it if the object reports a problem.</summary>
    public static ChangesToken Click_Enter_Attention(this INeedAttention? attention, Icon icon = Icon.Enter, string hint = "",
        bool canBeNull = true)
    {
        var isMissing = attention.IsNullOrDestroyed_Obj();
        if (isMissing && !canBeNull) return Icon.Warning.ClickUnFocus($"Object is null; {hint}");
        if (isMissing || !NeedsAttention(attention, out var message)) return icon.ClickUnFocus(hint);

        Icon.Warning.Draw(message, defaultButtonSize);
        return Icon.Enter.ClickUnFocus(hint);
    }
}
