using Newtonsoft.Json;

namespace Game.Data.Reports;

/// <summary>Calls the chat's web API. Every method throws an <see cref="IOException"/> with the cause when that fails.</summary>
public sealed class SlackClient(string apiUrl, string webhookUrl)
{
    private const double TimeoutSeconds = 60;
    private const int MaxReplyBytes = 1024 * 1024;

    private string UploadUrl => apiUrl + "/api/files.upload";

    public async Task UploadFileAsync(string token, string path, string channels)
    {
        using var form = new MultipartFormDataContent
        {
            { new StringContent(token), "token" },
            { new StringContent(channels), "channels" },
            { new ByteArrayContent(File.ReadAllBytes(path)), "file", Path.GetFileName(path) },
        };
        await Upload(form);
    }

    /// <summary>Uploads a text as a file.</summary>
    public Task PostFileMessage(string token, string content, string channel) =>
        Upload(Form(("token", token), ("channels", channel), ("filetype", "text"), ("content", content)));

    public Task PostMessage(string text, string? username = null, string? channel = null) =>
        PostMessage(new Payload(channel, username, "Log from game. Please see!", [new Attachment(text)]));

    public Task PostMessage(Payload payload) =>
        Post(webhookUrl, Form(("payload", JsonConvert.SerializeObject(payload))));

    private static FormUrlEncodedContent Form(params (string Name, string Value)[] fields) =>
        new(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));

    private async Task Upload(HttpContent form)
    {
        var reply = await Post(UploadUrl, form);
        if (Read(reply) is not { } response) throw new IOException("the reply cannot be read");
        if (!response.ok) throw new IOException($"the chat answered '{response.error}'");

        Log.Info("Uploaded new file with id: " + response.file?.id);
    }

    private static SlackFileResponse? Read(string reply)
    {
        try
        {
            return JsonConvert.DeserializeObject<SlackFileResponse>(reply);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static async Task<string> Post(string url, HttpContent form)
    {
        if (SafeAddress.From(url) is not { } address) throw new IOException("LogReports has no https address in the bootstrap config");

        var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = form };
        var reply = await WebCall.Send(() => request, MaxReplyBytes, TimeoutSeconds);
        return reply.Failure is null ? reply.Text : throw new IOException(reply.Failure);
    }
}
