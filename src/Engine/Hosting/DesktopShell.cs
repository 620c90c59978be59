using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The system's clipboard, and the system's way of opening addresses.</summary>
internal sealed class DesktopShell : IShell
{
    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool Open(Uri address) => SDL_OpenURL(address.AbsoluteUri);
}
