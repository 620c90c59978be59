namespace Engine.Hosting;

/// <summary>The program cannot run on this machine. The message is for the user who started it.</summary>
public sealed class HostException(string message) : Exception(message);
