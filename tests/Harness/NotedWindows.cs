using System.Diagnostics.CodeAnalysis;

namespace Harness;

/// <summary>Writes down which windows are asked for, and shows none.</summary>
public sealed class NotedWindows : IViewService
{
    private readonly ReactiveProperty<ViewType> _top = new();
    private readonly List<ViewType> _stack = [];

    public List<PopUpViewShowRequest> Popups { get; } = [];
    public List<ViewType> Shown { get; } = [];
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
        Shown.Add(viewType);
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
