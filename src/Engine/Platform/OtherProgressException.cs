namespace Engine.Platform;

/// <summary>
/// Nothing was written, because it would replace progress that this copy of the program does not have. That can change, for example when a
/// drive returns.
/// </summary>
public sealed class OtherProgressException(string message) : IOException(message);
