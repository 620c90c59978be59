using System.Globalization;
using System.Security.Cryptography;

namespace DesignImporter.Editor;

/// <summary>The addresses of the design tool, and the sign-in with a code that the developer copies from the browser.</summary>
public static class DesignImporterApi
{
    private const int MaxTokenReply = 1_000_000;

    private static SignIn Last => World.Local<SignIn>();

    /// <summary>Opens the sign-in page. When the user has agreed, it leads to a page with the client code and the state.</summary>
    public static void OpenOauthUrl(DesignImporterSettings settings)
    {
        if (!settings.TryGetAccess(out var access)) return;

        Last.State = RandomNumberGenerator.GetInt32(int.MaxValue).ToString(CultureInfo.InvariantCulture);
        var address = Address(access.SignInHost, $"oauth?client_id={Encode(access.ClientId)}"
            + $"&redirect_uri={Encode(access.RedirectAddress)}&scope=file_read&state={Last.State}&response_type=code");
        if (Device.OpenUrl(address))
        {
            ToolMode.ReportSuccess(
                "The browser shows the sign-in page. Copy the code and the state from the address of the page on which you end up.");
            return;
        }

        Device.Clipboard = address;
        Log.Error("No browser could be started; open the address that is now in the clipboard yourself.");
    }

    /// <param name="onReply">Gets the text of the reply, also when the design tool refuses.</param>
    public static async Task Authenticate(DesignImporterSettings settings, Action<string> onReply)
    {
        if (!settings.TryGetAccess(out var access)) return;
        if (Last.State is null || access.State != Last.State)
        {
            Log.Error("The state is not that of the last sign-in page; authenticate again, and copy both the code and the state.");
            return;
        }

        // Holds the secret, so it must never be logged.
        var address = Address(access.SignInHost, $"api/oauth/token?client_id={Encode(access.ClientId)}"
            + $"&client_secret={Encode(access.ClientSecret)}&redirect_uri={Encode(access.RedirectAddress)}"
            + $"&code={Encode(access.ClientCode)}&grant_type=authorization_code");
        using var request = new WebCall(
            () => new HttpRequestMessage(HttpMethod.Post, address) { Content = new FormUrlEncodedContent([]) }, MaxTokenReply);
        while (!request.IsDone) await Wait.NextFrame;

        if (request.Reply!.Status is null) Log.Error($"The sign-in failed: {request.Reply.Failure}");
        else onReply(request.Reply.Text);
    }

    /// <summary>A file, or some of its nodes.</summary>
    internal static string FilesUrl(DesignAccess access, string key) => Address(access.ApiHost, $"v1/files/{key}");

    /// <summary>The addresses of rendered pictures.</summary>
    internal static string ImagesUrl(DesignAccess access, string key, List<string> ids) =>
        Address(access.ApiHost, $"v1/images/{key}?ids={string.Join(',', ids)}&svg_include_id=true&format=png&use_absolute_bounds=true");

    private static string Address(string host, string path) => $"{host.TrimEnd('/')}/{path}";

    private static string Encode(string value) => Uri.EscapeDataString(value);

    private sealed class SignIn
    {
        /// <summary>That of the page opened last; null before the first.</summary>
        public string? State { get; set; }
    }
}
