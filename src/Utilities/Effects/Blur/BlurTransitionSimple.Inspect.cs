/*
 * Edits the speed, between 0.5 and 20, and the mode, and plays a transition with no change behind
 * it, with or without a background update.
 */
namespace Tarnwick.SpecialEffects;

public partial class BlurTransitionSimple : IDUVO
{
    void IDUVO.Inspect()
    {
        var speed = TransitionSpeed;
        if ("Transition speed".DuvoLabel(140).Edit(ref speed, 0.5f, 20).Nl()) TransitionSpeed = speed;
        var mode = Mode;
        if ("Transition mode".DuvoLabel(140).Edit_Enum(ref mode).Nl()) Mode = mode;
        if ("Transition + BG".DuvoLabel().Click()) Transition(onObscured: null, updateBackground: true);
        if ("Transition".DuvoLabel().Click().Nl()) Transition(onObscured: null);
    }
}
