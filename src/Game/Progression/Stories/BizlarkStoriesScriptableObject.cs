using Newtonsoft.Json;
using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Stories;

/// <summary>Stories being written in the developer panel. As text they are rows for the table "stories".</summary>
public sealed class BizlarkStoriesScriptableObject : IDUVO
{
    private static readonly JsonSerializerSettings Json = new()
    {
        Formatting = Formatting.Indented,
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
            var stories = JsonConvert.DeserializeObject<List<StoryEventPrototype>>(text, Json);
            if (stories is null || stories.Contains(null!)) throw new JsonException("A story is missing.");
            _stories = stories;
        }
        catch (JsonException exception)
        {
            _problem = $"The clipboard holds no list of stories. {exception.Message}";
        }
    }
}
