namespace Game.App.Saving;

/// <summary>The save file exists, but it is locked by another program, the game has no permission to open it, or the disk fails.</summary>
internal sealed class SaveUnavailableException(string file, Exception cause)
    : IOException($"'{file}' cannot be opened; close the program that uses it, or allow the game to read it. {cause.Message}", cause);
