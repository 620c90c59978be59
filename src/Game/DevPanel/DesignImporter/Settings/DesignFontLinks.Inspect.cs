using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignFontLinks : IDUVO
{
    private readonly CollectionInspectorMeta _fontsMeta = new("Fonts");

    void IDUVO.Inspect() => _fontsMeta.Edit_List(Fonts).Nl();
}

public sealed partial class FontStringPair : IDUVO, IDUVO_ListInspect
{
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
            Material = Choose(Material, none: "Choose a lettering");
            if (PageIcon.Refresh.Click("The font's own material")) ResetMaterial();
        }

        if (PageIcon.Enter.Click()) edited = index;
    }

    private static T? Choose<T>(T? value, string none = "None") where T : struct, Enum
    {
        var names = Enum.GetNames<T>().Prepend(none).ToArray();
        var index = Array.IndexOf(names, value?.ToString() ?? none);
        Select(ref index, names);
        return index == 0 ? null : Enum.Parse<T>(names[index]);
    }
}
