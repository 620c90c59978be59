namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Lists longer than this have a search box.</summary>
    private static int SEARCH_SELECTIONTHOLD => PaintingGameViewUI ? 8 : 16;

    /// <summary>A foldout that shows the chosen entry and lists all of them, with a search box if they are many.</summary>
    /// <param name="no">The position of the chosen entry.</param>
    /// <param name="width">Has no effect: the buttons are as wide as their texts.</param>
    public static ChangesToken Select(ref int no, string[]? from, int width = -1)
    {
        if (from.IsNullOrEmpty()) return ChangesToken.False;

        if (!PaintingGameViewUI) " ".DuvoLabel(10).TryWrite();
        var fallback = DuvoEditorOnly.IsNextFoldedOut ? $"{no} ... " : $"{no} ... (foldout to select)";
        if (from.TryGet(no, fallback).DuvoLabel().IsFoldout())
        {
            if (from.Length > 1) Nl();
            var search = from.Length > SEARCH_SELECTIONTHOLD ? EditSearch() : "";
            for (var i = 0; i < from.Length; i++)
            {
                if (i == no) $"[{from[i]}]".DuvoLabel().ClickUnFocus().Nl();
                else if ((search == "" || search.IsSubstringOf(from[i])) && from[i].DuvoLabel().ClickUnFocus().Nl())
                {
                    no = i;
                    return ChangesToken.True;
                }
            }
        }

        space();
        return ChangesToken.False;
    }

    /// <summary>A foldout with numbered entries and no search. It closes when one is chosen.</summary>
    public static ChangesToken Select(ref int no, IReadOnlyList<string>? from)
    {
        if (from.IsNullOrEmpty()) return ChangesToken.False;

        if (from.TryGet(no, "...").DuvoLabel().IsFoldout())
        {
            if (from.Count > 1) Nl();
            for (var i = 0; i < from.Count; i++)
            {
                if (i == no || !$"{i}: {from[i]}".DuvoLabel().ClickUnFocus().Nl()) continue;

                no = i;
                FoldInNow();
                return ChangesToken.True;
            }
        }

        space();
        return ChangesToken.False;
    }

    /// <summary>The text of a candidate in a dropdown.</summary>
    /// <param name="stripSlashesAndDots">Keeps only what follows the last slash.</param>
    internal static string CompileSelectionName<T>(int index, T obj, bool showIndex, bool stripSlashesAndDots = false,
        bool dotsToSlashes = true)
    {
        var name = obj.GetNameForInspector();
        if (stripSlashesAndDots) name = name.SimplifyDirectory();
        if (dotsToSlashes) name = name.Replace('.', '/');
        return showIndex || name == "" ? $"{index}: {name}" : name;
    }

    /// <summary>Lets the user choose. A current value that has no entry is shown in brackets.</summary>
    internal static ChangesToken selectFinal_Internal<T>(T val, ref int index, List<string> namesList)
    {
        var count = namesList.Count;
        if (index == -1 && !val.IsNullOrDestroyed_Obj())
        {
            index = count;
            namesList.Add($"[{val.GetNameForInspector()}]");
        }

        var chosen = index;
        if (!Select(ref chosen, namesList.ToArray()) || chosen >= count) return ChangesToken.False;

        index = chosen;
        return ChangesToken.True;
    }

    // One search for all dropdowns, so that it need not be typed again for the next.
    private static string EditSearch()
    {
        var state = World.Local<SelectionSearch>();
        "Search".DuvoLabel(70).Edit(ref state.Text).Nl();
        return state.Text ?? "";
    }

    private sealed class SelectionSearch
    {
        public string? Text;
    }
}
