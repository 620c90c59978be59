namespace Engine.Platform;

/// <summary>The desktop around the window. Game code reaches it through <see cref="Device"/>, which checks what is opened.</summary>
public interface IShell
{
    string Clipboard { get; set; }

    bool Open(Uri address);
}

/// <summary>The shell of a world without a window. It has its own clipboard, and only records what it is asked to open.</summary>
public sealed class RecordingShell : IShell
{
    public string Clipboard { get; set; } = "";

    public List<Uri> Opened { get; } = [];

    public bool Open(Uri address)
    {
        Opened.Add(address);
        return true;
    }
}
