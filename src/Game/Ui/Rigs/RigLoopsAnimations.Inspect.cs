/*
 * Draws the state and a button for each clip of the puppet, for trying clips by hand. The buttons
 * go through the same Play methods as the game, so a click also activates the object.
 */
namespace Game.Ui.Rigs;

public sealed partial class RigLoopsAnimations : IDUVO
{
    void IDUVO.Inspect()
    {
        $"State: {_state}".DuvoLabel().Nl();
        if ("Start".DuvoLabel().Click()) PlayStartAnimations();
        if ("End".DuvoLabel().Click()) PlayEndAnimations();
        // Play gets the current state, not Exiting, so after this clip Update goes on as that
        // state requires: from Idle, a random loop follows.
        if ("Finish".DuvoLabel("Plays the end clip without hiding the puppet").Click().Nl()) Play(End, _state);

        "Loops".DuvoLabel().Nl();
        foreach (var clip in Loops.Clips)
        {
            if (PageIcon.Play.Click($"Play {clip}")) Play(clip, State.Idle);
            clip.DuvoLabel().Nl();
        }

        if (Actions.GetCount() > 0 && "Random Action".DuvoLabel().Click().Nl()) PlayAction();
        foreach (var (key, group) in ActionsKeyed)
        {
            if (key.DuvoLabel().Click()) PlayAction(key);
            group.Nested_Inspect().Nl();
        }
    }
}

public sealed partial class AnimationsGroup : IDUVO
{
    internal IReadOnlyList<string> Clips => clips;

    void IDUVO.Inspect() => $"Animations: {string.Join(", ", clips)}".DuvoLabel().WriteBig();
}
