namespace Game.Screens.Main.Settings;

/// <summary>The place for a button that loads the account's copy of the save. Visible only while the player is signed in.</summary>
public sealed class GoogleLoadView : OxaInnerView
{
    private readonly ActionButton _loadButton = new(ButtonType.Navigation, size: ButtonSize.S) { Name = "Load", Icon = "gamepad" };

    [Inject] private IStoreGamesManager StoreGames { get; set; } = null!;

    protected override GameObject Layout() => new Row { Children = [_loadButton] };

    protected override void FillInternal(ViewContext context) => Subscribe(StoreGames.SignInCompleted, Refresh, andInvoke: true);

    private void Refresh()
    {
        Active = StoreGames.SignInStatus == StoreSignInStatus.Success;
        _loadButton.Interactable = Active;
    }
}
