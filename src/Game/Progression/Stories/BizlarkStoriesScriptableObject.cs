using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Stories;

/// <summary>Stories being written in the developer panel. As text they are rows for the table "stories".</summary>
public sealed class BizlarkStoriesScriptableObject : IDUVO
{
    private static readonly JsonSerializerSettings Json = new()
    {
        Formatting = Formatting.Indented,
        MissingMemberHandling = MissingMemberHandling.Error,
        NullValueHandling = NullValueHandling.Ignore,
        DefaultValueHandling = DefaultValueHandling.Ignore,
    };

    private readonly CollectionInspectorMeta _storiesMeta = new("Wool Stories");
    private List<StoryEventPrototype> _stories = [];
    private string _problem = "";

    void IDUVO.Inspect()
    {
        InspectedStories.Current.All = _stories;
        _storiesMeta.Edit_List(_stories).Nl();
        if (_storiesMeta.IsAnyEntered) return;

        if ("To Clipboard".DuvoLabel().Click().Nl())
        {
            var text = JsonConvert.SerializeObject(_stories, Json);
            Log.Info(text);
            SetCopyPasteBuffer(text);
        }

        if (CopyPasteBuffer != "" && "From Clipboard".DuvoLabel().Click().Nl()) Read(CopyPasteBuffer);
        if (_problem != "") _problem.DuvoLabel().WriteWarning();
    }

    private void Read(string text)
    {
        _problem = "";
        try
        {
            var rows = JArray.Parse(text);
            if (rows.Descendants().Any(static token => token is { Type: JTokenType.Null, Parent: JArray }))
                throw new JsonException("A list has an empty place.");
            _stories = rows.ToObject<List<StoryEventPrototype>>(JsonSerializer.Create(Json))!;
        }
        catch (Exception exception) when (exception is JsonException or FormatException or ArgumentException or OverflowException)
        {
            _problem = $"The clipboard holds no list of stories. {exception.Message}";
        }
    }
}
