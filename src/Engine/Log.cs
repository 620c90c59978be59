namespace Engine;

/// <summary>How grave an entry of the log is.</summary>
public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the log, with the exception behind it if there was one.</summary>
public sealed record LogEntry(LogLevel Level, string Message, Exception? Exception = null)
{
    public override string ToString() => Exception is null ? $"{Level}: {Message}" : $"{Level}: {Message}\n{Exception}";
}

/// <summary>The log of the current world. May be written from any thread.</summary>
public static class Log
{
    /// <summary>Raised on the main thread for every entry.</summary>
    public static event Action<LogEntry> Received
    {
        add => World.Current.Journal.Received += value;
        remove => World.Current.Journal.Received -= value;
    }

    public static void Info(string message) => Write(new LogEntry(LogLevel.Info, message));

    public static void Warning(string message) => Write(new LogEntry(LogLevel.Warning, message));

    public static void Error(string message) => Write(new LogEntry(LogLevel.Error, message));

    /// <summary>For a fault that is met again and again, such as a missing file.</summary>
    public static void ErrorOnce(string message)
    {
        if ((World.CurrentOrNull?.Journal.Count(message) ?? 1) == 1) Error(message);
    }

    /// <summary>Logs a failure with its owner. One that keeps coming is logged only the 1st, 10th, 100th … time.</summary>
    public static void Exception(Exception exception, object? owner = null)
    {
        var message = $"{exception.GetType().Name}{(owner is null ? "" : $" in {owner}")}: {exception.Message}";
        var count = World.CurrentOrNull?.Journal.Count(message) ?? 1;
        if (!double.IsInteger(Math.Log10(count))) return;
        Write(new LogEntry(LogLevel.Error, count == 1 ? message : $"{message} ({count} times)", exception));
    }

    /// <summary>Runs the action; a failure is logged and answered with false.</summary>
    public static bool Guard(Action? action, object? owner = null) => Guard(action, static run => run?.Invoke(), owner);

    /// <summary>The same without a closure, for code that runs in every frame.</summary>
    public static bool Guard<TState>(TState state, Action<TState> action, object? owner)
    {
        try
        {
            action(state);
            return true;
        }
        catch (Exception exception)
        {
            Exception(exception, owner);
            return false;
        }
    }

    private static void Write(LogEntry entry)
    {
        if (World.CurrentOrNull is { } world) world.Journal.Add(entry, world.IsOnMainThread);
        else Console.Error.WriteLine(entry);
    }
}
