namespace DesignImporter.Editor;

/// <summary>
/// How the importer reaches the design tool, and as whom. The developer fills in the first five by hand, in a file of the user's data
/// folder that only the user can read. None of it is logged, and the secret and the token are never shown.
/// </summary>
public sealed class DesignAccess
{
    /// <summary>The address of the sign-in pages, such as "https://www.example.com".</summary>
    public string SignInHost { get; set; } = "";

    /// <summary>The address of the web API.</summary>
    public string ApiHost { get; set; } = "";

    public string ClientId { get; set; } = "";

    public string ClientSecret { get; set; } = "";

    /// <summary>The page to which the design tool sends the client code. It is registered there.</summary>
    public string RedirectAddress { get; set; } = "";

    /// <summary>The code that the redirect page showed after the sign-in.</summary>
    public string ClientCode { get; set; } = "";

    /// <summary>The state that the redirect page showed with it.</summary>
    public string State { get; set; } = "";

    /// <summary>Sent with every request to the web API.</summary>
    public string Token { get; set; } = "";

    /// <summary>What the developer still has to fill in.</summary>
    public List<string> FindMissing()
    {
        var missing = new List<string>();
        AddUnsafe(nameof(SignInHost), SignInHost);
        AddUnsafe(nameof(ApiHost), ApiHost);
        if (ClientId == "") missing.Add(nameof(ClientId));
        if (ClientSecret == "") missing.Add(nameof(ClientSecret));
        if (RedirectAddress == "") missing.Add(nameof(RedirectAddress));
        return missing;

        // These addresses get the secret or the token, so they must be https addresses.
        void AddUnsafe(string name, string address)
        {
            if (SafeAddress.From(address) is null) missing.Add($"{name} (an https address)");
        }
    }
}
