namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The result of a control: whether its value was changed or it was clicked. Converts to bool.</summary>
    public readonly record struct ChangesToken(bool IsChanged)
    {
        public static ChangesToken True => new(true);

        public static ChangesToken False => default;

        public static implicit operator bool(ChangesToken token) => token.IsChanged;

        /// <summary>Join controls with this one: unlike ||, it always draws both.</summary>
        public static ChangesToken operator |(ChangesToken left, ChangesToken right) => new(left.IsChanged || right.IsChanged);
    }

    /// <summary>What headers and foldouts answer: whether their content shows. Converts to bool.</summary>
    public readonly record struct StateToken(bool IsEntered)
    {
        public static StateToken True => new(true);

        public static StateToken False => default;

        public static implicit operator bool(StateToken token) => token.IsEntered;
    }

    /// <summary>What written text answers, so that <see cref="Nl(TextToken)"/> can follow.</summary>
    public readonly record struct TextToken;

    /// <summary>Tells whether anything changed since it was made. If something had changed in the pass before, the answer is no.</summary>
    public sealed class ChangesTracker
    {
        private bool _wasAlreadyChanged = globChanged;

        internal ChangesTracker() { }

        public bool Changed => !_wasAlreadyChanged && globChanged;

        public static implicit operator bool(ChangesTracker tracker) => tracker.Changed;

        public static implicit operator ChangesToken(ChangesTracker tracker) => new(tracker.Changed);

        /// <summary>For changes that no control reported.</summary>
        public void Feed(bool isChanged)
        {
            if (!isChanged) return;

            _wasAlreadyChanged = false;
            globChanged = true;
        }
    }
}
