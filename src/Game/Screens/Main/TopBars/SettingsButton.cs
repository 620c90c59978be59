namespace Game.Screens.Main.TopBars;

/// <summary>The button in the top right corner that opens the settings.</summary>
public sealed class SettingsButton : OxaInnerView
{
    protected override GameObject Layout() => new SquareButton("settings", SquareButton.Small)
    {
        Name = "Settings",
        Place = Place.TopRight(Space.XL, Space.L, SquareButton.Small, SquareButton.Small),
    };

    protected override void FillInternal(ViewContext context) => BindClick(this, () => ViewService.Show(ViewType.SettingWindowView));
}
