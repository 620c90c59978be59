using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private static bool IsNullWritten<T>([NotNullWhen(false)] IReadOnlyCollection<T>? list)
    {
        if (list is null) $"List of {typeof(T).ToDuvoStringType()} is null".DuvoLabel().Write();
        return list is null;
    }

    private static bool IsNullWritten<K, V>([NotNullWhen(false)] Dictionary<K, V>? dic) where K : notnull
    {
        if (dic is null) $"Dictionary of {typeof(K).ToDuvoStringType()} is null".DuvoLabel().Write();
        return dic is null;
    }

    /// <summary>The page of a list's or array's entered element.</summary>
    private static void ExitOrDrawElement<T>(IList<T> list, ref int inspected)
    {
        var label = collectionInspector.LabelFor<T>();
        var hint = list is Array ? $"Return to {label} array" : WayBackHint(list.Count, label);
        if (IsLeft(hint, ref inspected)) return;

        if (IsReplacedByPage(list[inspected], out var edited) && inspected < list.Count) list[inspected] = edited;
    }

    /// <summary>The page of a dictionary's entered value.</summary>
    private static void ExitOrDrawElement<K, V>(Dictionary<K, V> dic, ref int inspected) where K : notnull
    {
        if (IsLeft(WayBackHint(dic.Count, collectionInspector.LabelFor<V>()), ref inspected)) return;

        var (key, value) = dic.GetElementAt(inspected);
        if (IsReplacedByPage(value, out var edited) && dic.ContainsKey(key)) dic[key] = edited;
    }

    private static string WayBackHint(int count, string label) => $"{Msg.ReturnToCollection.GetText()}[{count}] of {label}";

    /// <summary>The way back to the rows, unless the header has drawn it.</summary>
    private static bool IsLeft(string hint, ref int inspected)
    {
        var isLeft = !collectionInspector.IsWayBackDrawn && Icon.List.ClickUnFocus(hint);
        Nl();
        if (isLeft) inspected = -1;
        return isLeft;
    }

    /// <summary>Draws an element's page.</summary>
    /// <returns>Whether there is another value to be stored. Other changes are in the element already.</returns>
    private static bool IsReplacedByPage<T>(T element, out T edited)
    {
        // Ends the header here. Otherwise a collection on the element's page would continue it.
        collectionInspector.EndHeader();
        object? page = element;
        edited = Nested_Inspect(ref page) ? (T)page! : element;
        return IsReplaced(element, edited);
    }
}
