namespace Game.Data.Monitoring;

/// <summary>The part of the game that a log entry comes from.</summary>
public enum DebugLogType
{
    Analytics, IAP, ServerMessage, MoneyGenerator, SaveService, WelcomeBack, Attribution, Loading, Ad, GooglePlayService,
}

/// <summary>Writes log entries that start with their category.</summary>
public static class CustomDebug
{
    public static void Log(DebugLogType category, string message) => Engine.Log.Info($"{category}: {message}");

    public static void TestLog(DebugLogType category, string message) => Log(category, message);

    public static void LogWarning(DebugLogType category, string message) => Engine.Log.Warning($"{category}: {message}");

    public static void LogError(DebugLogType category, string message) => Engine.Log.Error($"{category}: {message}");
}
