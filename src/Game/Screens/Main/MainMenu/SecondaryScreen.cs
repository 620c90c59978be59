namespace Game.Screens.Main.MainMenu;

/// <summary>Base of the full-screen windows. Closing one always returns to the main screen.</summary>
public abstract class SecondaryScreen : TypedViewWithCloseButton
{
    protected override void ForceCloseView() => ViewService.Show<MainMenuWindowView.Data>(clearStack: true);
}
