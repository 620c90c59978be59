namespace Game.Data.Reports;

/// <summary>Where a message goes.</summary>
public sealed class SlackChannelType
{
    private SlackChannelType() { }

    public static SlackChannelType Develop { get; } = new();

    public static SlackChannelType Report { get; } = new();
}

/// <summary>The makers' chat.</summary>
public interface ISlackSetting
{
    /// <summary>The address of the chat's web API, without a closing slash.</summary>
    string ApiUrl { get; }

    string GetChannelId(SlackChannelType channel);

    /// <summary>The address for plain messages. It contains a secret.</summary>
    string GetChannelUrl(SlackChannelType channel);

    string GetToken();
}

/// <summary>The chat as the bootstrap config names it. Empty in the shipped game, which then sends nothing.</summary>
public sealed class SlackSetting : ISlackSetting
{
    public string ApiUrl { get; init; } = "";
    public string DevChannelId { get; init; } = "";
    public string ReportsChannelId { get; init; } = "";
    public string WebhookUrl { get; init; } = "";
    public string Token { get; init; } = "";

    public string GetChannelId(SlackChannelType channel) => channel == SlackChannelType.Develop ? DevChannelId : ReportsChannelId;

    public string GetChannelUrl(SlackChannelType channel) => WebhookUrl;

    public string GetToken() => Token;
}
