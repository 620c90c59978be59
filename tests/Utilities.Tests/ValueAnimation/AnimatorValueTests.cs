/*
 * Checks the AnimatorValue handles, which remember the last value they wrote to an animator
 * parameter and carry a default to go back to. One test reads the parameters directly; the other
 * looks at which state an animator shows after a frame, because conditions and triggers take
 * effect in World.Step.
 */
namespace Utilities.Tests.ValueAnimation;

public sealed class AnimatorValueTests : WorldTest
{
    [Fact]
    public void A_handle_writes_only_what_has_changed()
    {
        var animator = new Animator();
        var speed = new AnimatorValue.Float("speed", 1);
        animator.SetFloat("speed", 5);

        // The handle takes the parameter for 0 until it has written it.
        Assert.False(speed.SetOn(0, animator));
        Assert.Equal(5, animator.GetFloat("speed"));
        // The first call writes and returns true. The second finds 2 already written and returns
        // false.
        Assert.Equal([true, false], [speed.SetOn(2, animator), speed.SetOn(2, animator)]);
        speed.Reset(animator);
        Assert.Equal((1, 1), (animator.GetFloat("speed"), speed.Get()));
    }

    [Fact]
    public void All_handles_go_back_to_their_defaults()
    {
        var shown = "";
        // run needs both the flag and more than one leg, and rest has no condition, so it is what
        // remains when nothing else applies.
        var animator = Show(new Animator(
            new AnimatorState("jump", 1, _ => shown = "jump") { Trigger = "jump" },
            new AnimatorState("run", 1, _ => shown = "run") { When = self => self.GetBool("running") && self.GetInteger("legs") > 1 },
            new AnimatorState("rest", 1, _ => shown = "rest")));
        var jump = new AnimatorValue.Trigger("jump");
        var running = new AnimatorValue.Bool("running", false);
        var legs = new AnimatorValue.Integer("legs", 2);

        running.SetOn(true, animator);
        legs.SetOn(4, animator);
        World.Step();
        Assert.Equal("run", shown);

        jump.SetOn(animator);
        // The trigger is set and reset before a frame has passed, so jump must not appear. legs
        // goes back to its default of 2, which would still satisfy run, so it is the cleared flag
        // that leads to rest.
        new AnimatorValue.Base[] { jump, running, legs }.Reset(animator);
        World.Step();
        Assert.Equal(("rest", 2), (shown, animator.GetInteger("legs")));

        // A reset trigger handle must be able to fire again.
        jump.SetOn(animator);
        World.Step();
        Assert.Equal("jump", shown);
    }
}
