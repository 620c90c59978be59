namespace Tarnwick.SpecialEffects;

public sealed partial class ScreenBlurBackgroundController : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Draws: {GameObject.Name}".DuvoLabel().Nl();
        "Attach this to the object that holds the background, and ask ScreenBlurController for a picture with background.".DuvoLabel().WriteHint();
    }
}
