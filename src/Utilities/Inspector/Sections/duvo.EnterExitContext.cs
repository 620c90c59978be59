namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>
    /// The sections of one page, of which at most one is open. They are numbered by the order of their headers, which must be the same in
    /// every pass. Keep it as a field, and draw the headers within <see cref="StartContext"/>.
    /// </summary>
    public sealed class EnterExitContext : ICfgCustom
    {
        private readonly PlayerPrefValue.Int? _playerPref;
        private readonly LogicWrappers.Request _loadStored = new();
        private int _currentIndex = -1;
        private int _currentlyEntered = -1;
        private bool _isSectionInProgress;
        private bool _isStarted;

        /// <param name="playerPrefId">With an id, the open section is remembered on this device.</param>
        public EnterExitContext(string? playerPrefId = null)
        {
            if (playerPrefId.IsNullOrEmpty()) return;

            _playerPref = new PlayerPrefValue.Int("duvo/EntExit/" + playerPrefId, -1);
            _loadStored.CreateRequest();
        }

        public StateToken IsAnyEntered => new(Entered != -1);

        /// <summary>The number of the open section, or -1.</summary>
        public int CurrentlyEntered
        {
            get
            {
                CheckUsingBlock(nameof(CurrentlyEntered));
                return Entered;
            }
            set => Entered = value;
        }

        /// <summary>Whether the section being drawn is the open one.</summary>
        public StateToken IsCurrentEntered
        {
            get
            {
                CheckUsingBlock(nameof(IsCurrentEntered));
                return new StateToken(_currentIndex == Entered);
            }
            set => Entered = value ? _currentIndex : -1;
        }

        /// <summary>Whether another section is open.</summary>
        public bool CanSkipCurrent => IsAnyEntered && _currentIndex != Entered;

        internal static EnterExitContext? CurrentIndexer
        {
            get => World.Local<OpenContexts>().Innermost;
            set => World.Local<OpenContexts>().Innermost = value;
        }

        internal int CurrentIndex => _currentIndex;

        /// <summary>The number of the open section, or -1. It can also be read outside of <see cref="StartContext"/>.</summary>
        internal int Entered
        {
            get
            {
                if (_loadStored.TryUseRequest()) _currentlyEntered = Math.Max(-1, _playerPref!.GetValue());
                return _currentlyEntered;
            }
            set
            {
                _loadStored.TryUseRequest();
                _currentlyEntered = value;
                _playerPref?.SetValue(value);
            }
        }

        /// <summary>Headers belong to this context until the result is disposed.</summary>
        public Scope StartContext()
        {
            var scope = new Scope(this, CurrentIndexer, (_currentIndex, _isSectionInProgress, _isStarted));
            (_currentIndex, _isSectionInProgress, _isStarted) = (-1, false, true);
            CurrentIndexer = this;
            return scope;
        }

        public void Increment() => _currentIndex++;

        public CfgEncoder Encode()
        {
            var encoder = new CfgEncoder();
            return Entered >= 0 ? encoder.Add("i", Entered) : encoder;
        }

        public void DecodeInternal(CfgData data)
        {
            Entered = -1;
            this.DecodeTagsFrom(data);
        }

        public void DecodeTag(string key, CfgData data)
        {
            if (key == "i") Entered = Math.Max(-1, data.ToInt());
        }

        /// <summary>Counts the section whose header comes next, unless one that is not finished encloses it.</summary>
        internal Section StartSection()
        {
            if (_isSectionInProgress) return default;

            _isSectionInProgress = true;
            Increment();
            return new Section(this);
        }

        private void End(EnterExitContext? outer, (int, bool, bool) before)
        {
            CurrentIndexer = outer;
            if (_currentIndex < Entered)
            {
                Log.Warning("Entered is outside the range, exiting");
                Entered = -1;
            }

            // Restores the state of an outer call: an object's page can contain the same page again, for example through a child.
            (_currentIndex, _isSectionInProgress, _isStarted) = before;
        }

        private void CheckUsingBlock(string operation)
        {
            if (!_isStarted)
                TwLog.ChillLogger.LogErrorOnce($"Calling {operation} outside of the Context Using() block", "CtxBlck" + operation);
        }

        /// <summary>The headers drawn between the start and the end of a context.</summary>
        public readonly struct Scope(EnterExitContext context, EnterExitContext? outer, (int, bool, bool) before) : IDisposable
        {
            public void Dispose() => context.End(outer, before);
        }

        /// <summary>A section from its header to the end of its content.</summary>
        public readonly struct Section(EnterExitContext? context) : IDisposable
        {
            public void Dispose()
            {
                if (context is null) return;

                context._isSectionInProgress = false;
                DuvoEditorOnly.IsFoldedOutOrEntered = new StateToken(context._currentIndex == context.Entered);
            }
        }

        private sealed class OpenContexts
        {
            public EnterExitContext? Innermost { get; set; }
        }
    }
}
