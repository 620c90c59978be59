/*
 * Builds the tree of the settings window and keeps the parts that FillInternal later binds and
 * switches. Each section is a header above a folding list with a nested view inside it. Two nested
 * views also own a part that is placed in their section's header, where it stays visible while the
 * list is folded.
 */
namespace Game.Screens.Main.Settings;

partial class SettingWindowView
{
    private const float HeaderHeight = 112;

    private readonly ActionButton _privacyLinkButton = Link("Privacy", Texts.UiSettingsPrivacy);
    private readonly ActionButton _termsOfUseLinkButton = Link("Terms", Texts.UiSettingsTerms);
    private WindowFrame _frame = null!;
    private Image _mechanic = null!;
    private AccordionFoldoutHeader _togglesFoldout = null!, _languagesFoldout = null!, _googlePlayFoldout = null!;
    private ActionButton _dropSaveButton = null!;

    protected override GameObject Layout()
    {
        // These two views are created before the headers, because the headers take over parts of
        // them: the selected language and the tick for a signed-in account.
        var languages = Nested(new SettingsLanguageSelector());
        var signIn = Nested(new GoogleSignInView());
        var quiet = new FoldoutHeader("settings", Texts.UiSettingsQuiet) { Name = "Quiet" };
        var language = new FoldoutHeader("language", Texts.UiSettingsLanguage) { Name = "Language", Children = [languages.Selected] };
        var account = new FoldoutHeader("gamepad", Texts.UiSettingsAccount) { Name = "Account", Children = [signIn] };
        account.Icon.GameObject.AddChild(signIn.SignedIcon);
        // The backdrop has no sprite yet. FillInternal picks it by the player's gender.
        return _frame = new WindowFrame(Texts.UiSettingsTitle)
        {
            Backdrop = _mechanic = new Image { Place = Place.BottomCentre(104, 960, 840) },
            Content = { Gap = 18, Padding = new Insets(Top: Space.M, Bottom: 4) },
            Children =
            [
                Section(quiet, Nested(new SettingTogglesInnerView()), out _togglesFoldout),
                Section(language, languages, out _languagesFoldout),
                Section(account, Nested(new SettingsViewGoogle()), out _googlePlayFoldout),
                new Spacer(0),
                _dropSaveButton = new ActionButton(ButtonType.Quiet, Texts.UiSettingsReset, ButtonSize.S) { Name = "Reset", Icon = "fail" },
                new Spacer(),
                new Row { Gap = 20, Children = [_privacyLinkButton, _termsOfUseLinkButton] },
            ],
        };
    }

    private static ActionButton Link(string name, Words words) =>
        new(ButtonType.Quiet, words, ButtonSize.S) { Name = name, Place = Place.Grow() };

    /// <summary>
    /// Returns the whole section for the layout and hands out its header separately, because the
    /// window binds clicks and the open state to the header.
    /// </summary>
    private static Column Section(FoldoutHeader header, GameObject rows, out AccordionFoldoutHeader section)
    {
        // Only the bottom corners are rounded, as the header sits directly on top of the list.
        var ground = new Column { Components = [new ListGround(Corners.Bottom(Radius.Speech))], Children = [rows] };
        var list = new AccordionFoldout { Children = [ground] };
        // The header receives the list that it folds, so setting IsOpen on the header is enough
        // for the window.
        section = new AccordionFoldoutHeader(header, list) { Place = Place.Sized(height: HeaderHeight) };
        return new Column { Children = [section, list] };
    }
}
