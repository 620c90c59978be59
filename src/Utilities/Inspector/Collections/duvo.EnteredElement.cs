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
        if (IsLeft<T>(list.Count, ref inspected)) return;

        if (DrawElement(list[inspected], out var edited) && inspected < list.Count) list[inspected] = edited;
    }

    /// <summary>The page of a dictionary's entered value.</summary>
    private static void ExitOrDrawElement<K, V>(Dictionary<K, V> dic, ref int inspected) where K : notnull
    {
        if (IsLeft<V>(dic.Count, ref inspected)) return;

        var (key, value) = dic.GetElementAt(inspected);
        if (DrawElement(value, out var edited) && dic.ContainsKey(key)) dic[key] = edited;
    }

    /// <summary>The way back to the rows, unless the header has drawn it.</summary>
    private static bool IsLeft<T>(int count, ref int inspected)
    {
        var state = collectionInspector;
        var hint = $"{Msg.ReturnToCollection.GetText()}[{count}] of {state.LabelFor<T>()}";
        var isLeft = !state.IsWayBackDrawn && Icon.List.ClickUnFocus(hint);

        // The element's page may hold another collection without a header.
        state.IsWayBackDrawn = false;
        Nl();
        if (isLeft) inspected = -1;
        return isLeft;
    }

    private static bool DrawElement<T>(T element, out T edited)
    {
        object? page = element;
        var token = Nested_Inspect(ref page);
        edited = token ? (T)page! : element;
        return token;
    }
}
