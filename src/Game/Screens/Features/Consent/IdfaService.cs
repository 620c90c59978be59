namespace Game.Screens.Features.Consent;

/// <summary>Explains tracking on a few pages. It only shows texts: it neither asks for a permission nor reads one.</summary>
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

    /// <summary>The step of the start-up before the ads are set up. No system that the game runs on asks for an explanation.</summary>
    public Task ShowIdfaPopups() => Task.CompletedTask;

    /// <summary>All pages in turn; a press anywhere ends the last.</summary>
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

    /// <summary>The last page stays up.</summary>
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
        (_api, _apiBg) = (null, null);
    }
}
