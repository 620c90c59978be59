namespace Engine.Hosting;

/// <summary>The program cannot run here. The message is one sentence for the person who started it.</summary>
public sealed class HostException(string message) : Exception(message);
