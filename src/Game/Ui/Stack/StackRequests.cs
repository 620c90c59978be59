namespace Game.Ui.Stack;

/// <summary>The requested windows from bottom to top, with one request for each type.</summary>
internal sealed class StackRequests
{
    private readonly List<ViewRequest> _requests = [];

    /// <summary>There are changes that <see cref="ViewService"/> has not started to make.</summary>
    public bool IsDirty { get; set; }

    public IReadOnlyList<ViewRequest> All => _requests;

    public ViewType TopShownType => _requests.FindLast(static request => request.LiveView is not null)?.Type ?? ViewType.None;

    public ViewRequest? LowestDirty => _requests.Find(static request => request.IsDirty);

    public ViewRequest? Find(ViewType type)
    {
        foreach (var request in _requests)
            if (request.Type == type) return request;
        return null;
    }

    public ViewRequest ShowToTop(ViewType type, ViewData data)
    {
        var request = Find(type) ?? new ViewRequest(type, data);
        _requests.Remove(request);
        _requests.Add(request);
        request.Data = data;
        request.HideRequested = false;
        request.DataProcessed = false;
        request.UnseenPopup = null;
        IsDirty = true;
        return request;
    }

    public void Hide(ViewType type)
    {
        if (Find(type) is not { HideRequested: false } request) return;
        request.HideRequested = true;
        request.UnseenPopup = null;
        IsDirty = true;
    }

    public void Remove(ViewRequest request) => _requests.Remove(request);

    public ViewState GetViewState(ViewType type)
    {
        if (Find(type) is not { HideRequested: false } request) return ViewState.Missing;
        if (IsDirty) return ViewState.OverlayedByScreen;
        if (_requests[^1] == request) return ViewState.OnTop;
        for (var above = _requests.Count - 1; _requests[above] != request; above--)
            if (_requests[above].Data.IsFullScreenView) return ViewState.OverlayedByScreen;
        return ViewState.OverlayedByPopUp;
    }
}
