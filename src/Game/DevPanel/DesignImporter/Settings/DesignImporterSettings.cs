using Newtonsoft.Json;

namespace DesignImporter.Editor;

/// <summary>
/// What the importer imports, and under which names. In UI-kit mode it imports pictures, in element mode a screen that uses them.
/// </summary>
public sealed partial class DesignImporterSettings : INeedAttention
{
    private StoredSettings<DesignImporterSettings>? _file;
    private StoredSettings<DesignAccess>? _access;

    /// <summary>The folder of all pictures.</summary>
    public string RendersPath { get; set; } = "Images";

    public string ElementName { get; set; } = "";

    /// <summary>The address of the element's frame in the design tool.</summary>
    public string ElementURL { get; set; } = "";

    /// <summary>Also the folder of the pictures, in both modes.</summary>
    public string UiKitName { get; set; } = "UIKit";

    public string UiKitFrameURL { get; set; } = "";

    public bool IsUIKit { get; set; }

    /// <summary>Null while all texts shall have the default font.</summary>
    public DesignFontLinks? FontLinks { get; set; }

    /// <summary>The address of the frame to import.</summary>
    [JsonIgnore]
    public string Url => IsUIKit ? UiKitFrameURL : ElementURL;

    /// <summary>The name of the object to be generated.</summary>
    [JsonIgnore]
    public string FrameName => IsUIKit ? UiKitName : ElementName;

    [JsonIgnore]
    public DesignAccess Access => AccessFile.Value;

    private StoredSettings<DesignAccess> AccessFile => _access ??= new("access.json", isSecret: true);

    /// <summary>The settings of the last run.</summary>
    public static DesignImporterSettings Load()
    {
        var file = new StoredSettings<DesignImporterSettings>("settings.json");
        var settings = file.Value;
        settings._file = file;
        return settings;
    }

    public void Store() => _file?.Store();

    /// <summary>Remembers a change of <see cref="Access"/>.</summary>
    public void StoreAccess() => AccessFile.Store();

    /// <summary>The path of a picture in the folder of imported files.</summary>
    public string GenerateAssetsPath(string relativePath) => Path.Combine(RendersPath, UiKitName, relativePath);

    public string? NeedAttention()
    {
        if (Access.Token == "") return "Token is null";
        return FontLinks is null ? "No Fonts" : null;
    }

    /// <summary>Exchanges the client code for a token.</summary>
    public void GenerateToken() => DesignImporterApi.Authenticate(this, TakeToken).Forget();

    /// <summary>
    /// Gives what is needed to reach the design tool. If something is missing there, says what, and creates the file in which it belongs.
    /// </summary>
    internal bool TryGetAccess(out DesignAccess access)
    {
        access = Access;
        var missing = access.FindMissing();
        if (missing.Count == 0) return true;

        if (!File.Exists(AccessFile.FilePath)) StoreAccess();
        Log.Error($"The design importer is not set up: enter {string.Join(", ", missing)} in {AccessFile.FilePath}");
        return false;
    }

    private void TakeToken(string reply)
    {
        AuthResult? result;
        try
        {
            result = JsonConvert.DeserializeObject<AuthResult>(reply);
        }
        catch (JsonException)
        {
            // The exception is not logged, because it may quote the token.
            Log.Error("The reply to the sign-in is no JSON; the old token is kept.");
            return;
        }

        Access.Token = result?.AccessToken ?? "";
        if (Access.Token == "") Log.Error("The design tool gave no token; authenticate again for a new client code.");
        else ToolMode.ReportSuccess("Signed in to the design tool");
        StoreAccess();
    }

    /// <summary>The reply to a sign-in. The token is never refreshed, so the rest of it does not matter.</summary>
    private sealed class AuthResult
    {
        [JsonProperty("access_token")]
        public string? AccessToken { get; set; }
    }
}
