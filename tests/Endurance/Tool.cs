/*
 * Starts a command without a shell, waits for its end and hands back its exit code and output. Run
 * turns any exit code but 0 into an exception with the error text, while Succeeds turns it into
 * false.
 */
using System.Diagnostics;

namespace Endurance;

/// <summary>Runs the system's own commands.</summary>
internal static class Tool
{
    /// <summary>Returns the output of the command. Throws when it fails.</summary>
    public static string Run(string command, params string[] arguments) => Call(command, arguments) switch
    {
        (0, var output, _) => output,
        var (_, _, error) => throw new InvalidOperationException($"{command} {string.Join(' ', arguments)} failed. {error}"),
    };

    public static bool Succeeds(string command, params string[] arguments) => Call(command, arguments).ExitCode == 0;

    private static (int ExitCode, string Output, string Error) Call(string command, string[] arguments)
    {
        var start = new ProcessStartInfo(command, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        // Both streams must be read at the same time, as a command blocks once the pipe that
        // nobody reads is full.
        var error = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output, error.Result);
    }
}
