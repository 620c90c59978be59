namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The result of a control: whether its value was changed or it was clicked. Converts to bool.</summary>
    public readonly record struct ChangesToken(bool IsChanged)
    {
        public static ChangesToken True => new(true);

        public static ChangesToken False => default;

        public static implicit operator bool(ChangesToken token) => token.IsChanged;

        /// <summary>Combines the results of two controls. Unlike ||, it always draws both.</summary>
        public static ChangesToken operator |(ChangesToken left, ChangesToken right) => new(left.IsChanged || right.IsChanged);
    }

    /// <summary>The result of a header or foldout: whether its content is shown. Converts to bool.</summary>
    public readonly record struct StateToken(bool IsEntered)
    {
        public static StateToken True => new(true);

        public static StateToken False => default;

        public static implicit operator bool(StateToken token) => token.IsEntered;
    }

    /// <summary>The result of writing text, so that <see cref="Nl(TextToken)"/> can be called on it.</summary>
    public readonly record struct TextToken;

    /// <summary>Tells whether anything has changed since it was created, unless something had already changed before that.</summary>
    public sealed class ChangesTracker
    {
        private bool _wasAlreadyChanged = globChanged;

        internal ChangesTracker() { }

        public bool Changed => !_wasAlreadyChanged && globChanged;

        public static implicit operator bool(ChangesTracker tracker) => tracker.Changed;

        public static implicit operator ChangesToken(ChangesTracker tracker) => new(tracker.Changed);

        /// <summary>Reports a change that no control has reported.</summary>
        public void Feed(bool isChanged)
        {
            if (!isChanged) return;

            _wasAlreadyChanged = false;
            globChanged = true;
        }
    }
}
