using Game.Data.Server;
using Game.Data.Server.Sending;
using Gallery.Scenes.Library;
using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.DevPanel;

/// <summary>The developer pages of what the desktop game rarely or never has.</summary>
internal sealed class GamePagesScene : PagesScene
{
    private readonly DelayToken _token = new("Tutorial Run");
    private readonly RemoteTimeProvider _time = new();
    private readonly Addressable_Sprite _picture = new() { Reference = "icons/coin" };
    private readonly PlexoServicesInitializer _online = new(new NoServices());
    private readonly MessageStatisticData _times = new(120);
    private readonly WebRequestService _requests = new();
    private readonly BoostCollection _boosters = new(BoostCollection.BoostMergeType.Mult);
    private readonly GetTimeMessage _message = new("GB", "Desk", "Linux", "7");
    private readonly DownloadDataFromServer _download = new();

    protected override IEnumerable<Step> Steps =>
    [
        .. Page("Token"),
        .. Page("Server time"),
        .. Page("Asset", "Start"),
        .. Page("Online services"),
        .. Page("Times"),
        .. Page("Requests", "Inspect element"),
        .. Page("Message"),
        .. Page("Balance server"),
        .. Page("Boosters", "Inspect element"),
    ];

    protected override void InspectSections()
    {
        if ("Token".DuvoLabel().IsEntered().Nl()) _token.InspectInList_Nested();
        "Server time".DuvoLabel().Enter_Inspect(_time).Nl();
        "Asset".DuvoLabel().Enter_Inspect(_picture).Nl();
        "Online services".DuvoLabel().Enter_Inspect(_online).Nl();
        "Times".DuvoLabel().Enter_Inspect(_times).Nl();
        "Requests".DuvoLabel().Enter_Inspect(_requests).Nl();
        "Message".DuvoLabel().Enter_Inspect(_message).Nl();
        "Balance server".DuvoLabel().Enter_Inspect(_download).Nl();
        "Boosters".DuvoLabel().Enter_Inspect(_boosters).Nl();
    }

    protected override void Build()
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, "https://example.org/api/player");
        request.Headers.TryAddWithoutValidation("Authorization", "Basic c2VjcmV0");
        _message.MessageLog.Request = _requests.GetInspectableMessage(request, """{"id": 7}""");
        _message.MessageLog.Request.Response = """{"Code": 200}""";
        _boosters.Add(new TimerBoosterState("story", 2, new DateTime(2026, 5, 1).Ticks, TimeSpan.TicksPerHour, RewardSource.WoolbookStory));
        base.Build();
    }

    private sealed class NoServices : IOnlineServices
    {
        public Task Initialize(string environment) => Task.CompletedTask;
    }
}
