namespace Game.Ui.Stack;

/// <summary>A requested window in the stack.</summary>
internal sealed partial class ViewRequest(ViewType type, ViewData data)
{
    public ViewType Type { get; } = type;

    public ViewData Data { get; set; } = data;

    public TypedView? View { get; set; }

    public bool HideRequested { get; set; }

    /// <summary>The window was filled with <see cref="Data"/>.</summary>
    public bool DataProcessed { get; set; }

    /// <summary>The provider was asked for the window, so its <c>Remove</c> must be called when the window closes.</summary>
    public bool WasLoaded { get; set; }

    /// <summary>The queued popup that caused this request, until its window is filled or hidden.</summary>
    public PopUpViewShowRequest? UnseenPopup { get; set; }

    public bool IsDirty => HideRequested || !DataProcessed;

    public TypedView? LiveView => View is { IsDestroyed: false } ? View : null;
}
