namespace Engine.Hosting;

/// <summary>Ends the program before it has really started. The message is for the user who started it.</summary>
public sealed class HostException(string message) : Exception(message)
{
    /// <summary>Whether the user has only asked for help, which is no error.</summary>
    public bool IsHelp { get; init; }
}
