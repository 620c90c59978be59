using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>
/// Learns from the X library that the server has ended or the window was destroyed. By itself, the library ends the process after any
/// error, even if only the frame is gone that a window manager had put around the window. It also lets the display sleep
/// where SDL does not.
/// </summary>
internal sealed unsafe partial class XSession
{
    private const int BadWindow = 3, BadDrawable = 9;
    private const string ScreenSaverLibrary = "libXss.so.1";

    private readonly nint _display;
    private readonly ServerHandler _serverHandler;
    private readonly ErrorHandler _errorHandler;

    /// <param name="whenEnded">The library ends the process as soon as it returns, if the server has ended.</param>
    public XSession(SDL_Window* window, Action whenEnded)
    {
        var properties = SDL_GetWindowProperties(window);
        _display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        var id = SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        _serverHandler = _ =>
        {
            whenEnded();
            return 0;
        };
        _errorHandler = (_, in error) =>
        {
            if (error.Code is BadWindow or BadDrawable && error.Resource == id) whenEnded();
            return 0;
        };
        HandleLossOfServer(_serverHandler);
        HandleErrors(_errorHandler);
    }

    private delegate int ServerHandler(nint display);

    private delegate int ErrorHandler(nint display, in Error error);

    /// <summary>
    /// SDL asks the desktop to keep the display on, or the X server if there is no message bus. But it never tells the server when that
    /// ends.
    /// </summary>
    public void LetDisplaySleep()
    {
        if (NativeLibrary.TryLoad(ScreenSaverLibrary, out _)) SuspendScreenSaver(_display, 0);
    }

    [LibraryImport(ScreenSaverLibrary, EntryPoint = "XScreenSaverSuspend")]
    private static partial void SuspendScreenSaver(nint display, int isSuspended);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint HandleLossOfServer(ServerHandler handler);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint HandleErrors(ErrorHandler handler);

    private readonly record struct Error(int Type, nint Display, nint Resource, nint Serial, byte Code);
}
