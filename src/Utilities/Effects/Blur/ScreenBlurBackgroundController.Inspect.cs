/*
 * Draws the inspector page, which names the object that RenderTo draws and says where to attach
 * the component.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class ScreenBlurBackgroundController : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Draws: {GameObject.Name}".DuvoLabel().Nl();
        "Attach this to the object with the background, and ask ScreenBlurController for a picture of it.".DuvoLabel().WriteHint();
    }
}
