using System.Diagnostics;

namespace Tarnwick.Utils;

public static partial class TwDebug
{
    public static partial class TimeProfiler
    {
        /// <summary>The kinds of timers. Durations are ticks of 100 ns and include runs that are still in progress.</summary>
        public static partial class TimerCollectionElements
        {
            /// <summary>An entry of a group: a timer, or a further group.</summary>
            public abstract class Base(string key) : IGotReadOnlyName
            {
                public string Key { get; } = key;

                public string Details { get; set; } = "";

                /// <summary>Its share of the group's total, for display.</summary>
                public int Percentage { get; set; }

                public abstract long GetTotalTicksDuration();

                public virtual string GetReadOnlyName() => Key.ToCaption();
            }

            /// <summary>A group inside another group, where it counts as one timer with the group's total.</summary>
            public abstract partial class NestedGroup<T>(string name) : Base(name) where T : TimerGroup, new()
            {
                public T Collection { get; } = new();

                public override long GetTotalTicksDuration() => Collection.TotalTicks();
            }

            /// <summary>A nested list of timers.</summary>
            public sealed class NestedCollection(string name) : NestedGroup<ListOfTimers>(name);

            /// <summary>A nested group of timers by key.</summary>
            public sealed class NestedDictionary(string name) : NestedGroup<DictionaryOfParallelTimers>(name);

            /// <summary>A timer whose runs may overlap. Each subclass decides what it stores of a finished run.</summary>
            public abstract partial class ValueBase(string key, string namePrefix) : Base(key)
            {
                private readonly List<Stopwatch> _activeRuns = [];

                public int TotalRuns { get; private set; }

                public double OperationsCount { get; private set; } = -1;

                protected long StoredTicks { get; private set; }

                protected IEnumerable<long> RunningTicks => _activeRuns.Select(run => run.Elapsed.Ticks);

                public override long GetTotalTicksDuration() => RunningTicks.Append(StoredTicks).Max();

                public DisposableTimer Start(string details = "", int operationsCount = -1)
                {
                    var run = Stopwatch.StartNew();
                    _activeRuns.Add(run);
                    TotalRuns++;
                    return new DisposableTimer(this, () =>
                    {
                        _activeRuns.Remove(run);
                        OnComplete(run.Elapsed.Ticks, details, operationsCount);
                    });
                }

                /// <summary>Times one call; its exception is logged and not passed on.</summary>
                public void Measure(Action actionToTime, string details = "")
                {
                    using (Start(details)) Log.Guard(actionToTime, Key);
                }

                public override string GetReadOnlyName()
                {
                    var ticks = GetTotalTicksDuration();
                    var runs = _activeRuns.Count == 0 ? "" : $"[{_activeRuns.Count} ({TotalRuns})]";
                    var details = Details.IsNullOrEmpty() ? "" : $" ({Details}) ";
                    var result = OperationsCount > 0 && StoredTicks > 0
                        ? $"{Math.Round(OperationsCount / TimeSpan.FromTicks(ticks).TotalSeconds).ToReadableString()} / sec"
                        : TwSharp.TicksToReadableString(ticks);
                    return $"{namePrefix}{Percentage}%: {base.GetReadOnlyName()}{runs}{details} - {result}";
                }

                /// <summary>Called for each finished run.</summary>
                public abstract void OnComplete(long ticks, string details, int operationsCount);

                protected void Store(long ticks, string details, double operationsCount)
                {
                    StoredTicks = ticks;
                    OperationsCount = operationsCount;

                    // Empty details keep the text that was set through DisposableTimer.Description.
                    if (!details.IsNullOrEmpty()) Details = details;
                }
            }

            /// <summary>Keeps the sum of all runs.</summary>
            public sealed class SumValue(string key) : ValueBase(key, "Sum ")
            {
                public override long GetTotalTicksDuration() => StoredTicks + RunningTicks.Sum();

                public override void OnComplete(long ticks, string details, int operationsCount) =>
                    Store(StoredTicks + ticks, details, OperationsCount + operationsCount);
            }

            /// <summary>Keeps the mean of all runs.</summary>
            public sealed class AvgValue(string key) : ValueBase(key, "Avg ")
            {
                private long _total;
                private int _count;
                private double _totalOperations;

                public override long GetTotalTicksDuration() => (_total + RunningTicks.Sum()) / Math.Max(_count + RunningTicks.Count(), 1);

                public override void OnComplete(long ticks, string details, int operationsCount)
                {
                    _total += ticks;
                    _totalOperations += operationsCount;
                    _count++;
                    Store(_total / _count, details, Math.Floor(_totalOperations / _count));
                }
            }

            /// <summary>Keeps the longest run.</summary>
            public sealed class MaxValue(string key) : ValueBase(key, "")
            {
                public override void OnComplete(long ticks, string details, int operationsCount)
                {
                    if (ticks > StoredTicks) Store(ticks, details, operationsCount);
                }
            }

            /// <summary>Keeps the run that ended last.</summary>
            public sealed class LastValue(string key) : ValueBase(key, "Val ")
            {
                public override void OnComplete(long ticks, string details, int operationsCount) => Store(ticks, details, operationsCount);
            }
        }
    }
}
