namespace Game.Ui.Consent;

/// <summary>Fades a page in and out. The page is inactive while it is hidden.</summary>
public abstract class IdfaPageApi<TView> where TView : Component
{
    private readonly Group _group;

    protected IdfaPageApi(TView view)
    {
        View = view;
        _group = view.GameObject.GetOrAdd<Group>();
        _group.Alpha = 0;
        view.Active = false;
    }

    public TView View { get; }

    public async Task AnimateShow()
    {
        View.Active = true;
        View.GameObject.BringToFront();
        await _group.FadeTo(1, 0.3f);
    }

    public async Task AnimateHide()
    {
        await _group.FadeTo(0, 0.2f);
        View.Active = false;
    }
}

/// <summary>Shows one page and waits for its OK button.</summary>
public sealed class IdfaViewApi : IdfaPageApi<IdfaView>
{
    private bool _close;

    public IdfaViewApi(IdfaView view) : base(view) => view.Ok.Clicked.Add(HandleOk);

    public async Task Show(string title, string body, int iconIndex)
    {
        View.Title.Text = title;
        View.Info.Text = body;
        View.InfoIcon.Key = IdfaView.Icons.ElementAtOrDefault(iconIndex) ?? IdfaView.Icons[0];
        await AnimateShow();
        await WaitClose();
        await AnimateHide();
    }

    /// <summary>Waits for the next press of OK. A press before the call does not count, so no page is skipped unread.</summary>
    public async Task WaitClose()
    {
        _close = false;
        await Wait.Until(() => _close);
    }

    public void HandleOk() => _close = true;
}

/// <summary>Shows the page that stays behind the system's permission dialog.</summary>
public sealed class IdfaBgViewApi(IdfaBgView view) : IdfaPageApi<IdfaBgView>(view)
{
    public Task Show(string top, string secondTop, string bottom)
    {
        View.TopText1.Text = top;
        View.TopText2.Text = secondTop;
        View.BottomText.Text = bottom;
        return AnimateShow();
    }

    public Task Hide() => AnimateHide();
}
