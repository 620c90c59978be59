namespace Game.Ui.Consent;

/// <summary>Shows a few pages that explain tracking. It neither requests nor reads a permission.</summary>
public sealed class IdfaService
{
    private static readonly (LocalizationConst Title, LocalizationConst Body)[] Pages =
    [
        (Texts.UiPopupNonidfaGamefreeHeader, Texts.UiPopupNonidfaGamefreeBody),
        (Texts.UiPopupNonidfaPersonaliseHeader, Texts.UiPopupNonidfaPersonaliseBody),
        (Texts.UiPopupNonidfaSensitivedataHeader, Texts.UiPopupNonidfaSensitivedataBody),
    ];

    private IdfaViewApi? _api;
    private IdfaBgViewApi? _apiBg;

    /// <summary>Called at start-up before the ads are set up. Does nothing: no supported system requires the explanation.</summary>
    public Task ShowIdfaPopups() => Task.CompletedTask;

    /// <summary>Shows all pages in turn. A press anywhere closes the last one.</summary>
    public async Task TestShow()
    {
        await Init();
        await DoShowPopUps();
        await Wait.Until(() => Pointer.IsDown);
        await DoHide();
        Release();
    }

    public async Task Init()
    {
        _api = new IdfaViewApi(await IdfaUiFactory.CreateDialog<IdfaView>(nameof(IdfaView)));
        _apiBg = new IdfaBgViewApi(await IdfaUiFactory.CreateDialog<IdfaBgView>(nameof(IdfaBgView)));
    }

    /// <summary>Shows the pages one by one and returns while the last one is still open.</summary>
    public async Task DoShowPopUps()
    {
        if (_api is null || _apiBg is null) throw new InvalidOperationException($"Call {nameof(Init)} first.");
        foreach (var (index, page) in Pages.Index()) await _api.Show(page.Title.Text, page.Body.Text, index);
        await _apiBg.Show(
            Texts.UiPopupNonidfaAllowattHeader1.Text, Texts.UiPopupNonidfaAllowattHeader2.Text, Texts.UiPopupNonidfaAllowattBody.Text);
    }

    public Task DoHide() => _apiBg?.Hide() ?? Task.CompletedTask;

    public void Release()
    {
        IdfaUiFactory.ReleaseDialog(_api?.View);
        IdfaUiFactory.ReleaseDialog(_apiBg?.View);
        _api = null;
        _apiBg = null;
    }
}
