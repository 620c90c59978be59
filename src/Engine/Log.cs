namespace Engine;

/// <summary>The severity of a log entry.</summary>
public enum LogLevel { Info, Warning, Error }

/// <summary>One entry of the log, with its exception if there was one.</summary>
public sealed record LogEntry(LogLevel Level, string Message, Exception? Exception = null)
{
    public override string ToString() => Exception is null ? $"{Level}: {Message}" : $"{Level}: {Message}\n{Exception}";
}

/// <summary>The log of the current world. It can be written from any thread.</summary>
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

    /// <summary>Logs a message only the first time, for errors that repeat, such as a missing file.</summary>
    public static void ErrorOnce(string message)
    {
        if ((World.CurrentOrNull?.Journal.IncrementCount(message) ?? 1) == 1) Error(message);
    }

    /// <summary>Logs an exception with the object that it happened in. A repeated one is logged only the 1st, 10th, 100th … time.</summary>
    public static void Exception(Exception exception, object? owner = null)
    {
        var message = $"{exception.GetType().Name}{(owner is null ? "" : $" in {owner}")}: {exception.Message}";
        var count = World.CurrentOrNull?.Journal.IncrementCount(message) ?? 1;
        if (!double.IsInteger(Math.Log10(count))) return;
        Write(new LogEntry(LogLevel.Error, count == 1 ? message : $"{message} ({count} times)", exception));
    }

    /// <summary>Runs the action. When it throws, logs the exception and returns false.</summary>
    public static bool Guard(Action? action, object? owner = null) => Guard(action, static run => run?.Invoke(), owner);

    /// <summary>
    /// Runs the action with a state in place of a closure, for code that runs in every frame. When it throws, logs the exception and
    /// returns false.
    /// </summary>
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

    /// <summary>Returns what the function returns. When it throws, logs the exception and returns the other value.</summary>
    public static T Guard<T>(Func<T> read, T otherwise, object? owner)
    {
        try
        {
            return read();
        }
        catch (Exception exception)
        {
            Exception(exception, owner);
            return otherwise;
        }
    }

    private static void Write(LogEntry entry)
    {
        if (World.CurrentOrNull is { } world) world.Journal.Add(entry, world.IsOnMainThread);
        else Console.Error.WriteLine(entry);
    }
}
