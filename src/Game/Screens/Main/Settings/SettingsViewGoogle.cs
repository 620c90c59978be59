/*
 * Shows the player's name from the games account beside a button for achievements. The name is set
 * during the fill and again whenever a sign-in completes.
 */
namespace Game.Screens.Main.Settings;

/// <summary>The name of the games account, and a button that opens its achievements.</summary>
public sealed class SettingsViewGoogle : OxaInnerView
{
    /// <summary>
    /// The name is chosen by the player, so tags in it are shown as plain text and not interpreted.
    /// </summary>
    private readonly Label _playerName = new(Style.Figure) { ReadsTags = false, Place = Place.Grow() };
    private readonly ActionButton _achievements = new(ButtonType.Navigation, Texts.UiSettingsAchievements, ButtonSize.S)
    {
        Name = "Achievements",
        Icon = "trophy",
        Width = 430,
    };

    [Inject] private IStoreGamesManager StoreGames { get; set; } = null!;

    protected override GameObject Layout() =>
        new Row { Padding = (100, 30, Space.L, 30), Gap = Space.L, Children = [_playerName, _achievements] };

    protected override void FillInternal(ViewContext context)
    {
        // The immediate call covers a sign-in that was completed before this view was filled.
        Subscribe(StoreGames.SignInCompleted, ShowName, andInvoke: true);
        BindClick(_achievements, StoreGames.ShowAchivements);
    }

    private void ShowName() => _playerName.Words = LocalizationUtils.Follow(() => StoreGames.PlayerName);
}
