namespace Game.Screens.Main.Settings;

/// <summary>The button that signs in to the games account. Hidden once the player is signed in.</summary>
public sealed class GoogleSignInView : OxaInnerView
{
    private readonly ActionButton _signInButton = new(ButtonType.Action, Texts.UiSettingsSignin, ButtonSize.S) { Name = "SignIn" };

    /// <summary>A tick on the account's icon, shown while the player is signed in.</summary>
    public Icon SignedIcon { get; } = new("success", 38) { Place = Place.BottomRight(-Space.XS, -Space.XS, 38, 38) };

    [Inject] private IStoreGamesManager StoreGames { get; set; } = null!;

    protected override GameObject Layout() => new Row { Children = [_signInButton] };

    protected override void FillInternal(ViewContext context)
    {
        BindClick(_signInButton, () =>
        {
            StoreGames.SignIn();
            Refresh();
        });
        Subscribe(StoreGames.SignInCompleted, Refresh, andInvoke: true);
    }

    private void Refresh()
    {
        SignedIcon.Active = StoreGames.SignInStatus == StoreSignInStatus.Success;
        _signInButton.Active = StoreGames.SignInStatus is StoreSignInStatus.Canceled or StoreSignInStatus.Error;
    }
}
