/*
 * Provides disposable scopes for using blocks: one runs an action at its end, the other sets a
 * value and puts the earlier one back.
 */
namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static IDisposable DisposableAction(Action? onDispose) => new DisposableActionToken(onDispose);

    /// <summary>Sets a value. Disposing the result restores the previous one.</summary>
    public static IDisposable SetTemporaryValueDisposable<T>(T valueToSet, Action<T> setter, Func<T> getPrevious) =>
        new TemporaryContextSetterGeneric<T>(valueToSet, setter, getPrevious);

    private sealed class DisposableActionToken(Action? onDispose) : IDisposable
    {
        public void Dispose() => Log.Guard(onDispose);
    }

    private sealed class TemporaryContextSetterGeneric<T> : IDisposable
    {
        private readonly T _previousValue;
        private readonly Action<T> _setter;

        public TemporaryContextSetterGeneric(T valueToSet, Action<T> setter, Func<T> getPrevious)
        {
            // Read before the setter runs, or Dispose would restore the new value.
            _previousValue = getPrevious();
            _setter = setter;
            setter(valueToSet);
        }

        /// <summary>
        /// Nested scopes must end in reverse order: with A, then B, then C set, the inner one
        /// restores B and the outer A.
        /// </summary>
        public void Dispose() => _setter(_previousValue);
    }
}
