namespace Game.Data.Reports;

/// <summary>Sends files and texts to the makers' chat, and logs why that failed.</summary>
public sealed class SlackManager(ISlackSetting setting)
{
    /// <param name="channel">The file always goes to the channel for reports. This one only chooses the address for messages.</param>
    public void SendFile(string path, SlackChannelType channel) => Try(
        ClientFor(channel).UploadFileAsync(setting.GetToken(), path, setting.GetChannelId(SlackChannelType.Report)),
        $"Uploaded new file to slack: failed. The report stays in {path}").Forget();

    /// <summary>Sends a text as a file.</summary>
    public void SendTextContent(string text, SlackChannelType channel) => Try(
        ClientFor(channel).PostFileMessage(setting.GetToken(), text, setting.GetChannelId(channel)),
        "Uploaded new file to slack: failed").Forget();

    /// <summary>The task fails when the message cannot be sent.</summary>
    public Task SendSimpleText(string message, SlackChannelType channel) => ClientFor(channel).PostMessage(message);

    private static async Task Try(Task sending, string failure)
    {
        try
        {
            await sending;
        }
        catch (IOException exception)
        {
            Log.Error($"{failure}: {exception.Message}");
        }
    }

    private SlackClient ClientFor(SlackChannelType channel) => new(setting.ApiUrl, setting.GetChannelUrl(channel));
}
