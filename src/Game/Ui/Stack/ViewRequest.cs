namespace Game.Ui.Stack;

/// <summary>One window type's place in the stack.</summary>
internal sealed class ViewRequest(ViewType type, ViewData data)
{
    public ViewType Type { get; } = type;

    public ViewData Data { get; set; } = data;

    public TypedView? View { get; set; }

    public bool HideRequested { get; set; }

    /// <summary>The window was filled with <see cref="Data"/>.</summary>
    public bool DataProcessed { get; set; }

    /// <summary>The provider was asked for the window, so it has something to take back.</summary>
    public bool WasLoaded { get; set; }

    /// <summary>The queued popup that this request stands for, until it is filled or withdrawn.</summary>
    public PopUpViewShowRequest? UnseenPopup { get; set; }

    public bool IsDirty => HideRequested || !DataProcessed;

    public TypedView? LiveView => View is { IsDestroyed: false } ? View : null;
}
