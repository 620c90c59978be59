/*
 * Holds timers in groups that can contain further groups. DictionaryOfParallelTimers finds or
 * creates an entry by key, while ListOfTimers appends a new entry for each request. A nested group
 * is stored as an entry whose duration is the inner group's total, so TotalTicks works its way
 * down the tree.
 */
using System.Diagnostics.CodeAnalysis;
using static Tarnwick.Utils.TwDebug.TimeProfiler.TimerCollectionElements;

namespace Tarnwick.Utils;

public static partial class TwDebug
{
    public static partial class TimeProfiler
    {
        /// <summary>Timers that are shown, and added up, together.</summary>
        public abstract partial class TimerGroup
        {
            private readonly Gate.Frame _tickRecalculateGate = new();
            private long _totalTicks;

            public abstract IEnumerable<Base> Timings { get; }

            /// <summary>Calculated at most once a frame.</summary>
            public long TotalTicks()
            {
                // Later calls in the same frame get the stored sum, so a run that ends or a Clear
                // in between shows only in a later frame. A timer of 300 ticks beside a nested
                // group of 200 gives 500.
                if (_tickRecalculateGate.TryEnter()) _totalTicks = Timings.Sum(timing => timing.GetTotalTicksDuration());
                return _totalTicks;
            }

            public abstract void Clear();
        }

        /// <summary>Timers by key, each created at its first use. That can happen on several threads at once, as during start-up.</summary>
        public sealed class DictionaryOfParallelTimers : TimerGroup
        {
            private readonly OrderedDictionary<string, Base> _timings = [];

            public override IEnumerable<Base> Timings => _timings.Values;

            /// <summary>
            /// Reading an unknown key creates the group, so a path of keys needs no preparation.
            /// </summary>
            public DictionaryOfParallelTimers this[string key] => Element(key, name => new NestedDictionary(name)).Collection;

            public ListOfTimers List(string key) => Element(key, name => new NestedCollection(name)).Collection;

            public SumValue Sum(string key) => Element(key, name => new SumValue(name));

            public AvgValue Avg(string key) => Element(key, name => new AvgValue(name));

            public MaxValue Max(string key) => Element(key, name => new MaxValue(name));

            public LastValue Last(string key) => Element(key, name => new LastValue(name));

            /// <summary>
            /// A timer that a caller still holds goes on measuring but is no longer listed; the
            /// next request for its key creates another.
            /// </summary>
            public override void Clear() => _timings.Clear();

            /// <summary>
            /// False for an absent key as well as for a timer of another type, but only the second
            /// case is logged. It creates nothing.
            /// </summary>
            public bool TryGetElement<T>(string key, [NotNullWhen(true)] out T? element) where T : Base
            {
                var stored = _timings.TryGet(key);
                element = stored as T;
                if (stored is not null && element is null)
                {
                    Log.Error($"Collection already contains timer with Key {key}, but type is {stored.GetType().Name} "
                        + $"not {typeof(T).Name}. Returning dummy.");
                }

                return element is not null;
            }

            private T Element<T>(string key, Func<string, T> create) where T : Base
            {
                // Lookup and insertion share one lock, so threads that ask for the same new key
                // with the same type get the same timer.
                lock (_timings)
                {
                    if (TryGetElement(key, out T? element)) return element;

                    // TryAdd keeps a timer of another type that is stored under this key.
                    element = create(key);
                    _timings.TryAdd(key, element);
                    // After a clash of types this timer is not in the group: Max("a") after
                    // Sum("a") logs an error and returns a working MaxValue that no total
                    // includes.
                    return element;
                }
            }
        }

        /// <summary>Timers in the order of their creation; every request adds one.</summary>
        public sealed class ListOfTimers : TimerGroup
        {
            private readonly List<Base> _timings = [];

            /// <summary>
            /// This is the live list, so code that adds or clears while enumerating has to copy it
            /// first.
            /// </summary>
            public override IEnumerable<Base> Timings => _timings;

            /// <summary>
            /// Names need not be unique here: two requests with one name give two entries.
            /// </summary>
            public SumValue Sum(string name) => Add(new SumValue(name));

            public AvgValue Avarage(string name) => Add(new AvgValue(name));

            /// <summary>
            /// The run has already started when this returns, and its time is stored only when the
            /// caller disposes it.
            /// </summary>
            public DisposableTimer StartMax(string name) => Add(new MaxValue(name)).Start();

            public override void Clear() => _timings.Clear();

            private T Add<T>(T element) where T : Base
            {
                _timings.Add(element);
                return element;
            }
        }
    }
}
