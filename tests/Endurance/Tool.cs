using System.Diagnostics;

namespace Endurance;

/// <summary>Runs the system's own commands.</summary>
internal static class Tool
{
    /// <summary>What the command printed; throws when it fails.</summary>
    public static string Run(string command, params string[] arguments) => Call(command, arguments) switch
    {
        (0, var output, _) => output,
        var (_, _, complaint) => throw new InvalidOperationException($"{command} {string.Join(' ', arguments)} failed. {complaint}"),
    };

    public static bool Succeeds(string command, params string[] arguments) => Call(command, arguments).ExitCode == 0;

    private static (int ExitCode, string Output, string Complaint) Call(string command, string[] arguments)
    {
        var start = new ProcessStartInfo(command, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        var (complaint, output) = (process.StandardError.ReadToEndAsync(), process.StandardOutput.ReadToEnd());
        process.WaitForExit();
        return (process.ExitCode, output, complaint.Result);
    }
}
