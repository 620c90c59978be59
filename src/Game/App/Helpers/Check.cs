using System.Diagnostics.CodeAnalysis;

namespace Game.App.Helpers;

/// <summary>Null checks that throw or log a warning.</summary>
public static class Check
{
    private const string Unnamed = "T is null";

    public static void NullException<T>([NotNull] T? value, string? info = null)
    {
        if (value is null) throw new InvalidOperationException(info ?? Unnamed);
    }

    public static void NullWarning<T>(T? value, string? info = null)
    {
        if (value is null) Log.Warning(info ?? Unnamed);
    }
}
