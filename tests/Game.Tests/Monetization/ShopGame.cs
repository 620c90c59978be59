using System.Diagnostics.CodeAnalysis;

namespace Game.Tests.Monetization;

/// <summary>The whole game with its windows only noted down, so that none of them polls the services behind a test's back.</summary>
internal static class ShopGame
{
    public static TestGame Start(TestSetup? setup = null)
    {
        setup ??= new TestSetup();
        setup.Save.TryAdd("TutorialService/_tutorialsDone", $"[\"{TutorialIds.Opening}\", \"{TutorialIds.Boosters}\"]");
        var game = TestGame.Playing(setup with
        {
            HasTimedOffers = true,
            Services = services =>
            {
                services.Use<IViewService>(new NotedWindows());
                setup.Services?.Invoke(services);
            },
        });
        game.Step(2);
        return game;
    }

    extension(TestGame game)
    {
        public NotedWindows Noted => game.Get<NotedWindows>();

        public int CountOf(EventKeyTokens token) => game.Get<AnalyticService>().CountOf(token.KEY);

        /// <summary>Asks the store for a product; the list will hold the answers.</summary>
        public List<PURCHASE_STATUS> AskFor(string id, IAPType type)
        {
            List<PURCHASE_STATUS> answers = [];
            game.Get<IIAPService>().BuyIAPProduct(
                game.Get<ResourceService>().ProductsOf(type).Single(row => row.ID == id), answers.Add, type);
            return answers;
        }

        public void Buy(string id, IAPType type = IAPType.offer)
        {
            game.AskFor(id, type);
            game.Get<TestStore>().Buy();
        }
    }
}

internal sealed class NotedWindows : IViewService
{
    private readonly ReactiveProperty<ViewType> _top = new();
    private readonly List<ViewType> _stack = [];

    public List<PopUpViewShowRequest> Popups { get; } = [];
    public ViewType Top => _top.Value;
    public ViewData? LastData { get; private set; }
    public bool AnyPendingPopups => Popups.Count > 0;
    public ReadOnlyReactiveProperty<ViewType> LatestTopVisibleView => _top;
    public bool AnyHardDelayTokensActive => false;
    public bool AnySoftDelayTokensActive => false;
    public Subject<Void> InnerStateChanged { get; } = new();
    public bool ExitButtonEnabled => true;

    public Task Show(ViewType viewType, ViewData? data = null, bool clearStack = false)
    {
        _stack.Remove(viewType);
        _stack.Add(viewType);
        (LastData, _top.Value) = (data, viewType);
        return Task.CompletedTask;
    }

    public Task Hide(ViewType viewType)
    {
        _stack.Remove(viewType);
        _top.Value = _stack.LastOrDefault();
        return Task.CompletedTask;
    }

    public bool TryGetView(ViewType type, [NotNullWhen(true)] out TypedView? view, out ViewState state)
    {
        (view, state) = (null, GetViewState(type));
        return false;
    }

    public Task Show(ViewShowRequest viewRequest, bool clearStack = false) => Show(viewRequest.ViewType, viewRequest);
    public Task Show<T>(bool clearStack = false) where T : ViewShowRequest, new() => Show(new T());
    public void QueuePopup(PopUpViewShowRequest viewRequest) => Popups.Add(viewRequest);
    public void QueuePopup<T>() where T : PopUpViewShowRequest, new() => Popups.Add(new T());
    public ViewState GetViewState(ViewType viewType) => Top == viewType ? ViewState.OnTop : ViewState.Missing;
    public IDisposable TakeEscape(Action onEscape) => Disposable.Empty;

    public T AddHardDelayToken<T>(T token) where T : IDisposableToken => token;
    public T AddSoftDelayToken<T>(T token) where T : IDisposableToken => token;
}
