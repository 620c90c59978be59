namespace Tarnwick.Utils;

public static partial class TwLog
{
    /// <summary>
    /// Limits how often a message is logged. The static methods count calls by key; an instance serves one source of messages and
    /// limits them by time or by number of calls.
    /// </summary>
    /// <param name="logInBuild">Keeps an instance logging in release mode.</param>
    public sealed partial class ChillLogger(string name = "error", bool logInBuild = false) : IGotReadOnlyName
    {
        private double? _lastLogged;
        private int _calls;

        public bool Disabled => TwDebug.IsRelease && !logInBuild;

        public string GetReadOnlyName() => name + (Disabled ? " Disabled" : " Enabled");

        public void Log_Now(string? msg, bool asError, object? obj = null)
        {
            if (Disabled) return;

            var text = name.IsNullOrEmpty() ? msg : $"{name}: {msg}";
            if (_calls > 0) text += $" [+ {_calls} calls]";
            text += (_lastLogged is null ? " [at {0}]" : " [{0} s. later]").F(Math.Round(Time.RealTime - (_lastLogged ?? 0), 3));

            if (asError) Engine.Log.Error(About(obj, text));
            else Engine.Log.Info(About(obj, text));
            ResetThrottle();
        }

        public void Log_Now(Exception ex, object? obj = null)
        {
            if (Disabled) return;

            Engine.Log.Error(About(obj, ex.ToString()));
            ResetThrottle();
        }

        /// <summary>Logs at most once per that many seconds of real time.</summary>
        public void Log(string? msg = null, float seconds = 5, bool asError = true, object? target = null)
        {
            if (ShouldLog(Time.RealTime - _lastLogged > seconds)) Log_Now(msg, asError, target);
        }

        public void Log(Exception err, float seconds = 5, object? obj = null)
        {
            if (ShouldLog(Time.RealTime - _lastLogged > seconds)) Log_Now(err, obj);
        }

        /// <summary>After a logged message, the next <paramref name="callCount"/> + 1 calls are only counted.</summary>
        public void Log_Every(int callCount, string? msg = null, bool asError = true, object? obj = null)
        {
            if (ShouldLog(_calls > callCount)) Log_Now(msg, asError, obj);
        }

        private bool ShouldLog(bool isDue)
        {
            if (Disabled) return false;
            if (isDue || _lastLogged is null) return true;

            _calls++;
            return false;
        }

        private void ResetThrottle()
        {
            _calls = 0;
            _lastLogged = Time.RealTime;
        }
    }
}
