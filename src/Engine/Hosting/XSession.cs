using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Learns from the X library that the server has ended.</summary>
internal sealed partial class XSession
{
    private readonly ErrorHandler _handler;

    /// <param name="whenEnded">The library ends the process as soon as it returns.</param>
    public XSession(Action whenEnded)
    {
        _handler = _ =>
        {
            whenEnded();
            return 0;
        };
        HandleLossOfServer(_handler);
    }

    private delegate int ErrorHandler(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint HandleLossOfServer(ErrorHandler handler);
}
