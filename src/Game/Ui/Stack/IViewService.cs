using System.Diagnostics.CodeAnalysis;

namespace Game.Ui.Stack;

/// <summary>Shows and hides windows, queues popups and tells which window is on top.</summary>
/// <remarks>The tasks of Show and Hide end when the change is picked up, not when the window can be seen.</remarks>
public interface IViewService : IService
{
    bool AnyPendingPopups { get; }

    /// <summary>The topmost window; <see cref="ViewType.None"/> while windows are being switched.</summary>
    ReadOnlyReactiveProperty<ViewType> LatestTopVisibleView { get; }

    /// <summary>Popups have to wait: a token holds, a switch is under way, or the last one ended a moment ago.</summary>
    bool AnyHardDelayTokensActive { get; }

    /// <summary>The player is busy, so nothing new should be offered. Soft tokens never hold the popup queue.</summary>
    bool AnySoftDelayTokensActive { get; }

    /// <summary>Windows publish here when something inside them changes, such as their tab.</summary>
    Subject<Void> InnerStateChanged { get; }

    bool ExitButtonEnabled { get; }

    Task Show(ViewType viewType, ViewData? data = null, bool clearStack = false);

    Task Show(ViewShowRequest viewRequest, bool clearStack = false);

    Task Show<T>(bool clearStack = false) where T : ViewShowRequest, new();

    Task Hide(ViewType viewType);

    void QueuePopup(PopUpViewShowRequest viewRequest);

    void QueuePopup<T>() where T : PopUpViewShowRequest, new();

    /// <summary>Missing also for a window below a full-screen one, and for all windows while a change is pending.</summary>
    ViewState GetViewState(ViewType viewType);

    bool TryGetView(ViewType type, [NotNullWhen(true)] out TypedView? view, out ViewState state);

    /// <summary>Escape runs this in place of closing the top window, until the result is disposed.</summary>
    IDisposable TakeEscape(Action onEscape);

    T AddHardDelayToken<T>(T token) where T : IDisposableToken;

    T AddSoftDelayToken<T>(T token) where T : IDisposableToken;
}
