/*
 * Adds debug controls for the drone's flight, skin and parcel.
 */
namespace Game.Screens.Features.Drones.Flight;

public sealed partial class DroneAnimationController : IDUVO
{
    void IDUVO.Inspect()
    {
        var isVisible = Visible;
        if ("Visible".DuvoLabel().ToggleIcon(ref isVisible).Nl()) Visible = isVisible;
        // Edited through a copy, because assigning the property requests a skin update even for an
        // equal value.
        var drone = SelectedDron;
        if ("Dron".DuvoLabel(90).Edit_Enum(ref drone).Nl()) SelectedDron = drone;
        var box = SelectedBox;
        if ("Box".DuvoLabel(90).Edit_Enum(ref box).Nl()) SelectedBox = box;
    }
}
