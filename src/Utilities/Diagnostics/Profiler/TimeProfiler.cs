/*
 * Gives access to the tree of grouped timers, and to a labelled stopwatch that works without it. A
 * run in the tree is a DisposableTimer, which reports to its timer through a callback on disposal.
 * A Timer instead builds its own message in End, which Dispose calls too, and can then be started
 * again.
 */
using System.Diagnostics;

namespace Tarnwick.Utils;

public static partial class TwDebug
{
    /// <summary>Named timers in nested groups: <c>using (Instance["Loading"].Max("Tables").Start()) { ... }</c>.</summary>
    public static partial class TimeProfiler
    {
        public static DictionaryOfParallelTimers Instance => World.Local<DictionaryOfParallelTimers>();

        public static Timer Start(string measurementName) => new Timer().Start(measurementName);

        /// <summary>A labelled stopwatch outside any group.</summary>
        public sealed class Timer : IDisposable
        {
            private readonly Stopwatch _stopwatch = new();
            private string? _startLabel;
            private float _logThreshold;

            public Timer Start(string? label)
            {
                _startLabel = label;
                // Restart discards the time measured so far; the log threshold stays as it was
                // set.
                _stopwatch.Restart();
                return this;
            }

            /// <summary>Only runs of more whole seconds than this are logged; 0 logs all.</summary>
            public Timer SetLogTreshold(float logTreshold)
            {
                _logThreshold = logTreshold;
                return this;
            }

            public string GetElapsedTimeString() => Describe(_startLabel, "->");

            public string End(string? label = null, bool logInEditor = true, bool logInPlayer = false)
            {
                // Stopped first so that the message and the threshold check see the same time. The
                // reset has to come after both.
                _stopwatch.Stop();
                var message = Describe(label ?? _startLabel, ": ");
                var isLogged = World.Current.Options.HasEditor ? logInEditor : logInPlayer;
                // With a threshold of 2, a run of 2.9 seconds counts as 2 and is not logged, while
                // 3.0 is. Zero is tested separately, since a run of 0.4 seconds rounds down to 0
                // and would not exceed it.
                if (isLogged && (_logThreshold == 0 || Math.Floor(_stopwatch.Elapsed.TotalSeconds) > _logThreshold)) Log.Info(message);

                _startLabel = null;
                _stopwatch.Reset();
                return message;
            }

            public void Dispose() => End();

            public override string ToString() => GetElapsedTimeString();

            /// <summary>
            /// An empty label drops its separator as well, which leaves just the time.
            /// </summary>
            private string Describe(string? label, string separator) =>
                (label.IsNullOrEmpty() ? "" : label + separator) + TwSharp.TicksToReadableString(_stopwatch.Elapsed.Ticks);
        }

        /// <summary>One run of a timer; disposing completes it, once.</summary>
        public sealed class DisposableTimer(TimerCollectionElements.Base element, Action onDispose) : IDisposable
        {
            private Action? _onDispose = onDispose;

            /// <summary>
            /// Goes straight to the timer, so overlapping runs of one timer overwrite each other's
            /// text.
            /// </summary>
            public string Description { set => element.Details = value; }

            /// <summary>
            /// The exchange hands the callback to one caller only, even across threads, so a run is
            /// not stored twice.
            /// </summary>
            public void Dispose() => Log.Guard(Interlocked.Exchange(ref _onDispose, null));
        }
    }
}
