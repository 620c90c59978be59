namespace Game.Screens.Main.MainMenu;

/// <summary>A window that takes the place of the main screen. Closing it leads back there, whichever way the player came.</summary>
public abstract class SecondaryScreen : TypedViewWithCloseButton
{
    protected override void ForceCloseView() => ViewService.Show<MainMenuWindowView.Data>(clearStack: true);
}
