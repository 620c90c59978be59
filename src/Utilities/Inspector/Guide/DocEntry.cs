using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

/// <summary>One entry of the guide: a text with a demonstration, and the functions that it is about.</summary>
public abstract partial class DocEntry : IDUVO, IGotReadOnlyName, ISearchable
{
    protected readonly List<TestClass> exampleList = [new("A"), new("B"), new("C"), new("D"), new("E")];

    protected readonly Dictionary<string, TestClass> exampleDictionary = new()
    {
        ["a"] = new("Element A"),
        ["b"] = new("Element B"),
        ["c"] = new("Element C"),
        ["d"] = new("Element D"),
        ["e"] = new("Element E"),
    };

    protected int exampleIndex = -1;
    protected string exampleKey = "none";

    private readonly CollectionInspectorMeta functionsList = Duvokit_Documentation.CreateMeta("Functions");

    /// <summary>Words by which the search finds the entry, besides its name and its functions.</summary>
    protected virtual List<string> Keywords => [];

    public void Inspect()
    {
        if (!functionsList.IsAnyEntered)
        {
            Inspect_About();
            Line();
        }

        var functions = GetFunctions();
        if (functions.Count > 0) functionsList.Edit_List(functions);
    }

    public abstract string GetReadOnlyName();

    public virtual IEnumerator SearchKeywordsEnumerator()
    {
        yield return Keywords;
        yield return GetFunctions();
    }

    protected abstract void Inspect_About();

    protected virtual List<FunctionData> GetFunctions() => [];

    /// <summary>The drawing, and under it the code that drew it.</summary>
    protected static void DrawExample(Action draw, string code)
    {
        Line();
        draw();
        Nl();
        new CodeStringBuilder().AppendLine(code).DrawExample();
    }

    protected sealed class TestClass(string name)
    {
        public override string ToString() => name;
    }
}
