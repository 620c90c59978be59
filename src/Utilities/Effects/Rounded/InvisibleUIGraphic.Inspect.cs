/*
 * Lets the inspector switch whether this undrawn graphic catches the pointer.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class InvisibleUIGraphic : IDUVO
{
    void IDUVO.Inspect()
    {
        var catches = CatchesPointer;
        if ("Raycast Target".DuvoLabel().ToggleIcon(ref catches).Nl()) CatchesPointer = catches;
    }
}
