using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Learns from a window on Windows that the user's session ends.</summary>
/// <remarks>Windows sends the message to the window's own procedure, so it is not among the events.</remarks>
internal sealed unsafe partial class WindowsSession
{
    private const int OwnProcedure = -4;
    private const uint SessionEnds = 0x16;

    private readonly Action _whenEnding;
    private readonly Procedure _procedure;
    private readonly nint _original;

    /// <param name="whenEnding">Windows may end the process as soon as it returns.</param>
    public WindowsSession(SDL_Window* window, Action whenEnding)
    {
        _whenEnding = whenEnding;
        _procedure = Handle;
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        _original = Replace(handle, OwnProcedure, _procedure);
    }

    private delegate nint Procedure(nint window, uint message, nint first, nint second);

    private nint Handle(nint window, uint message, nint first, nint second)
    {
        // The first value is 0 if the user or another program has cancelled the end.
        if (message == SessionEnds && first != 0) _whenEnding();
        return Call(_original, window, message, first, second);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint Replace(nint window, int index, Procedure procedure);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint Call(nint procedure, nint window, uint message, nint first, nint second);
}
