namespace Game.App.Helpers;

/// <summary>A link from the settings. Only http and https addresses are opened; an empty one is ignored.</summary>
public readonly record struct WebLink(string? Address)
{
    public bool CanOpen => Uri.TryCreate(Address, UriKind.Absolute, out var link) && link.Scheme is "http" or "https";

    public void Open()
    {
        if (CanOpen) Device.OpenUrl(Address);
        else if (!string.IsNullOrEmpty(Address)) Log.Warning($"'{Address.HideValues()}' is not opened; use an http or https link");
    }
}
