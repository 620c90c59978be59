/*
 * Logs repeated messages sparingly by counting calls per key. CountCall returns how many calls
 * came before, and each public method uses that number to log or stay silent. A message without a
 * key cannot be counted, so it is logged each time, as an error.
 */
using System.Runtime.InteropServices;

namespace Tarnwick.Utils;

public static partial class TwLog
{
    public sealed partial class ChillLogger
    {
        private const string MissingKey = "Chill Key is Null: ";
        private const int RepeatsAlwaysLogged = 5;

        /// <summary>
        /// Shared by the error and exception methods: a key already counted by one of them is no
        /// longer new to LogErrorOnce.
        /// </summary>
        private static Dictionary<string, int> LoggedErrors => World.Local<CallCounters>().Errors;

        public static void LogErrorOnce(string msg, string? key, object? target = null)
        {
            if (key.IsNullOrEmpty()) Engine.Log.Error(MissingKey + msg);
            else if (CountCall(LoggedErrors, key) == 0) Engine.Log.Error(About(target, msg));
        }

        /// <summary>Builds the message only when it is logged.</summary>
        public static void LogErrorOnce(Func<string>? action, string? key, object? target = null)
        {
            if (key.IsNullOrEmpty()) Engine.Log.Error(MissingKey + action?.Invoke());
            else if (CountCall(LoggedErrors, key) == 0) Engine.Log.Error(About(target, action?.Invoke()));
        }

        public static void LogWarningOnce(string msg, string? key, object? target = null)
        {
            // Warnings have their own counts, so a warning does not silence an error with the same
            // key.
            if (key.IsNullOrEmpty()) Engine.Log.Error(MissingKey + msg);
            else if (CountCall(World.Local<CallCounters>().Warnings, key) == 0) Engine.Log.Warning(About(target, msg));
        }

        /// <summary>Logs the first five calls for a key, and after that each time their number has doubled.</summary>
        public static void LogErrosExpOnly(Func<string>? action, string? key, object? target = null)
        {
            if (key.IsNullOrEmpty()) Engine.Log.Error(MissingKey + action?.Invoke());
            else if (IsDue(key, out var earlier))
                Engine.Log.Error(About(target, (earlier == 0 ? "" : $"{earlier} times: ") + action?.Invoke()));
        }

        // Uses Log.Error, because Log.Exception would leave out repeated exceptions a second time.
        public static void LogExceptionExpOnly(Exception ex, string? key, object? target = null)
        {
            // IsDue is not reached without a key, so nothing is counted then.
            if (key.IsNullOrEmpty() || IsDue(key, out _)) Engine.Log.Error(About(target, ex.ToString()));
        }

        private static bool IsDue(string key, out int earlierCalls)
        {
            earlierCalls = CountCall(LoggedErrors, key);
            // Earlier counts 0 to 4 pass, then 8, 16, 32 and so on, which are the calls 1 to 5, 9,
            // 17 and 33. A count that has overflowed is negative: as uint it is huge, and it is no
            // power of two, so it stays silent.
            return (uint)earlierCalls < RepeatsAlwaysLogged || int.IsPow2(earlierCalls);
        }

        /// <summary>
        /// The call returns a reference to the stored number, adding 0 for a new key. The postfix
        /// ++ raises it in place and gives the old value, so a first call returns 0.
        /// </summary>
        private static int CountCall(Dictionary<string, int> calls, string key) =>
            CollectionsMarshal.GetValueRefOrAddDefault(calls, key, out _)++;

        private static string About(object? target, string? message) =>
            target.IsMissing() ? message ?? "" : $"{message} ({target.GetNameForInspector()})";

        /// <summary>
        /// Reached through World.Local instead of static fields, so the counts belong to the
        /// current world.
        /// </summary>
        private sealed class CallCounters
        {
            public Dictionary<string, int> Errors { get; } = [];

            public Dictionary<string, int> Warnings { get; } = [];
        }
    }
}
