/*
 * Controls which settings section is open and what the buttons of the window do. A click on a
 * header goes to Unfold, which stores the section and requests a late update, and the reactions
 * then set every header's open state from that one field. The reset runs from the button through a
 * confirmation to DropSave, which locks the window, resets the save and leads to the choice of a
 * character.
 */
using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.Settings;

/// <summary>
/// The settings: three sections, one of which is open at a time, links to legal documents, and a reset button in development builds.
/// </summary>
public sealed partial class SettingWindowView : TypedView
{
    /// <summary>
    /// Starts as Toggles, the first value of the enum, so that section is open the first time.
    /// </summary>
    private FoldedOutStuff _currentFold;

    /// <summary>The sections, in order.</summary>
    public enum FoldedOutStuff { Toggles, Languages, GooglePlay }

    public override ViewType Type => ViewType.SettingWindowView;

    /// <summary>Kept in memory, so that the same section is open the next time.</summary>
    public override bool CacheMe => true;

    [Inject] private IResetService Resets { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IStoreGamesManager StoreGames { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_frame.CloseButton, () => ViewService.Show<MainMenuWindowView.Data>(clearStack: true));
        HoldPopups();
        _mechanic.Sprite = Sprite.Get(Player.Gender == Gender.female ? "scenes/mechanic_girl" : "scenes/mechanic");

        BindSection(_togglesFoldout, FoldedOutStuff.Toggles, context);
        BindSection(_languagesFoldout, FoldedOutStuff.Languages, context);
        BindSection(_googlePlayFoldout, FoldedOutStuff.GooglePlay, context);
        LateUpdateBind(StoreGames.SignInCompleted);
        // The account section can be unfolded only after a successful sign-in. The sign-in button
        // is in its header, not in its list.
        LateUpdateReaction(() => _googlePlayFoldout.Interactable = StoreGames.SignInStatus == StoreSignInStatus.Success);
        Subscribe(Localization.CurrentLanguage, _ =>
        {
            // Choosing a language folds the list of languages away by opening the switches
            // instead.
            if (_currentFold == FoldedOutStuff.Languages) Unfold(FoldedOutStuff.Toggles);
        });

        BindLink(_privacyLinkButton, Const.Links.PrivacyPolicy);
        BindLink(_termsOfUseLinkButton, Const.Links.TermsOfUse);
        // A configured value wins, even if it is false. Only null falls back to the kind of build.
        _dropSaveButton.Active = BootstrapInstaller.instance.Config.OffersReset ?? !BootstrapInstaller.IsRelease();
        // DropSave turns this off and does not turn it on again. The window is cached, so it has
        // to be restored on each fill.
        InteractableContent.Interactable = true;
        BindClick(_dropSaveButton, AskBeforeReset);
    }

    private void BindSection(AccordionFoldoutHeader header, FoldedOutStuff section, ViewContext context)
    {
        // Some section is always open, so clicking the open one must open another. Clicking
        // Toggles while it is open leads to Languages, and clicking either of the others while
        // open leads to Toggles.
        var instead = section == FoldedOutStuff.Toggles ? FoldedOutStuff.Languages : FoldedOutStuff.Toggles;
        header.Fill(() => Unfold(_currentFold == section ? instead : section), context);
        LateUpdateReaction(() => header.IsOpen = _currentFold == section);
    }

    private void Unfold(FoldedOutStuff section)
    {
        // The field is not observable, so without the dirty mark the headers would keep their old
        // state.
        _currentFold = section;
        SetLateUpdateDirty();
    }

    private void BindLink(ActionButton button, Const.Settings.Key.ForStringValue address)
    {
        var link = new WebLink(Resources.Get(address));
        // A link that cannot be opened has its button hidden.
        button.Active = link.CanOpen;
        BindClick(button, link.Open);
    }

    private void AskBeforeReset() =>
        ViewService.Show(new AcceptWindowViewData(Texts.UiResetTitle.Text, Texts.UiResetBody.Text, () => DropSave().Forget())
        {
            IsDestructive = true,
            ConfirmWords = Texts.UiResetStart,
            CancelWords = Texts.UiResetKeep,
        });

    private async Task DropSave()
    {
        // Ignores a second confirmation while a reset is running or after it is done.
        if (!InteractableContent.Interactable) return;
        InteractableContent.Interactable = false;
        await Resets.Reset(ResetType.RefreshBalance);
        await ViewService.Show(new AlertWindowData(Texts.UiResetDone.Text, SelectCharacter));

        // Escape closes the alert without running its action. Then this window is on top again, but no character exists any more.
        Subscribe(ViewService.LatestTopVisibleView.Skip(1).Where(top => top == Type), _ => SelectCharacter());
    }

    private void SelectCharacter() => ViewService.Show(ViewType.SelectCharacterWindowView, clearStack: true);
}
