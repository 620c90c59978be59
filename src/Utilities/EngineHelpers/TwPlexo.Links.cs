namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    public static void OpenBrowser(string address) => Device.OpenUrl(address);

    public static void SendEmail(string to) => Device.OpenUrl("mailto:" + to);

    public static void SendEmail(string email, string subject, string body) =>
        SendEmail($"{email}?subject={MyEscapeUrl(subject)}&body={MyEscapeUrl(body)}");

    public static string MyEscapeUrl(string url) => Uri.EscapeDataString(url);

    /// <summary>The part of the path after the "Assets" folder; the whole path when it has no such folder.</summary>
    public static string RemoveAssetsFromPath(this string s) =>
        s.Split("Assets", 2) is [_, var rest] ? rest[Math.Min(1, rest.Length)..] : s;
}
