/*
 * Edits the direction and replays the slide, which can be repeated because Animate remembers the
 * first resting position.
 */
namespace Game.Ui.Motion;

public sealed partial class ElementPositionAppearAnimation
{
    public override void Inspect()
    {
        var direction = Direction;
        if ("Direction".DuvoLabel(90).Edit_Enum(ref direction).Nl()) Direction = direction;
        $"Animate on enable: {AnimateOnEnable}".DuvoLabel("Off for the animations that a window plays when it has been set up").Nl();
        if ("Animate".DuvoLabel().Click().Nl()) Play();
    }
}
