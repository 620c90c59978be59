namespace Engine.Platform;

/// <summary>The desktop around the window. Game code reaches it through <see cref="Device"/>, which checks what is opened.</summary>
public interface IShell
{
    string Clipboard { get; set; }

    bool Open(Uri address);
}

/// <summary>The shell of a world without a window: its own clipboard, and a list of what it was asked to open.</summary>
public sealed class ClosedShell : IShell
{
    public string Clipboard { get; set; } = "";

    public List<Uri> Opened { get; } = [];

    public bool Open(Uri address)
    {
        Opened.Add(address);
        return true;
    }
}
