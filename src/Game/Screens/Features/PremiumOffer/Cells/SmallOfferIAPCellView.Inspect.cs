/*
 * Adds debug controls that turn the cell through the same FlipManually as its buttons, and that
 * edit the bounds which Update compares with ScreenPositionY.
 */
namespace Game.Screens.Features.PremiumOffer.Cells;

public sealed partial class SmallOfferIAPCellView
{
    public override void Inspect()
    {
        if ("Show Info".DuvoLabel().Click()) FlipManually(showInfo: true);
        if ("Hide Info".DuvoLabel().Click().Nl()) FlipManually(showInfo: false);
        $"Position: {ScreenPositionY * 100:0}%".DuvoLabel().Nl();
        "Active Range".DuvoLabel(140).Edit_Range(ref _bottomArea, ref _topArea).Nl();
        // A property cannot be passed by ref, so a local carries the value there and back.
        var showsInfo = ShowInfoWhenCentered;
        if ("Show back side".DuvoLabel().ToggleIcon(ref showsInfo).Nl()) ShowInfoWhenCentered = showsInfo;
    }
}
