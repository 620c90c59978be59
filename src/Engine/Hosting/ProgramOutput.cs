namespace Engine.Hosting;

/// <summary>The standard output and the error output.</summary>
internal static class ProgramOutput
{
    // The logs of a user's session, as display managers name them.
    private static readonly string[] SessionLogs = [".xsession-errors", "xorg-session.log", "wayland-session.log"];

    /// <returns>Whether the user or a script can be expected to read the message there.</returns>
    public static bool Write(string message, bool isError)
    {
        try
        {
            (isError ? Console.Error : Console.Out).WriteLine(message);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The output is closed, or the disk is full, which may be just what the message says.
        }

        // Without a console, a Windows program has no outputs.
        if (OperatingSystem.IsWindows()) return (isError ? Console.OpenStandardError() : Console.OpenStandardOutput()) != Stream.Null;
        if (!OperatingSystem.IsLinux()) return true;

        // Null if the output is closed.
        var target = new FileInfo(isError ? "/dev/fd/2" : "/dev/fd/1").LinkTarget;
        return target is not null && !IsOfDesktop(target);
    }

    /// <summary>
    /// Whether a Linux desktop connects the programs that it starts to this target: to nothing, to the system's journal, which is a socket,
    /// or to the session's log.
    /// </summary>
    internal static bool IsOfDesktop(string target)
    {
        var name = Path.GetFileName(target);
        return target == "/dev/null" || name.StartsWith("socket:") || SessionLogs.Any(name.StartsWith);
    }
}
