using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignFontLinks : IDUVO
{
    private readonly CollectionInspectorMeta _fontsMeta = new("Fonts");

    void IDUVO.Inspect() => _fontsMeta.Edit_List(Fonts).Nl();
}

public sealed partial class FontStringPair : IDUVO, IDUVO_ListInspect
{
    private const string None = "None";

    void IDUVO.Inspect()
    {
        "Font".DuvoLabel(50).Write();
        Font = Choose(Font);
        Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var name = StyleName;
        if (Edit(ref name)) StyleName = name;
        if (Font is null)
        {
            Font = Choose(Font);
            if (Font is not null) ResetMaterial();
        }
        else
        {
            Material = Choose(Material);
            if (PageIcon.Refresh.Click("The font's own material")) ResetMaterial();
        }

        if (PageIcon.Enter.Click()) edited = index;
    }

    private static T? Choose<T>(T? value) where T : struct, Enum
    {
        var names = Enum.GetNames<T>().Prepend(None).ToArray();
        var index = Array.IndexOf(names, value?.ToString() ?? None);
        Select(ref index, names);
        return index == 0 ? null : Enum.Parse<T>(names[index]);
    }
}
