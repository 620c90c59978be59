namespace Game.Screens.Main.IncomeDetails;

public sealed partial class MoneyTimeDetails
{
    protected override void InspectWindow()
    {
        var isVisible = _multipliersList.IsVisible;
        if ("Is Visible".DuvoLabel().ToggleIcon(ref isVisible).Nl()) _multipliersList.IsVisible = isVisible;
    }
}
