using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game.Ui.Rigs;

/// <summary>Plays a puppet's clips on its first track. If a clip cannot be played, callers that wait for its end continue.</summary>
public static class RigAnimationUtils
{
    private const float MissingClipDuration = 0.1f;

    public static bool CheckIfCanPlay([NotNullWhen(true)] this Puppet? puppet, string animationName, bool fromSetupPose = false)
    {
        if (puppet.IsMissing())
        {
            Log.Warning($"Animation Skeleton is null. Can't play {animationName}");
            return false;
        }

        if (fromSetupPose) puppet.ResetToSetupPose();
        return true;
    }

    public static void PlayLoop(this Puppet? puppet, string animationName)
    {
        if (puppet.CheckIfCanPlay(animationName)) puppet.Play(animationName, loop: true);
    }

    /// <summary><paramref name="onExit"/> also runs when another clip is started.</summary>
    public static Coro PlayOnce(this Puppet? puppet, string animationName, Action? onExit = null, bool fromSetupPose = false) =>
        Coro.Run(puppet.AnimateAsync(animationName, cycled: false, fromSetupPose), onExit is null ? null : () => RunDoneAction(onExit));

    /// <summary>Plays the intro once and then the idle clip in a loop, unless another clip was started meanwhile.</summary>
    public static Coro Play(this Puppet? puppet, string intro, string idle, Action? onDone = null, bool fromSetupPose = false) =>
        puppet.PlayOnce(intro, fromSetupPose: fromSetupPose, onExit: () =>
        {
            if (!puppet.IsMissing() && puppet.Current() is null or { IsComplete: true }) puppet.PlayLoop(idle);
            onDone?.Invoke();
        });

    public static IEnumerator PlayInOrder(this Puppet? puppet, IEnumerable<string> animationNames, Action? onComplete = null)
    {
        foreach (var name in animationNames) yield return puppet.AnimateAsync(name, cycled: false);
        onComplete?.Invoke();
    }

    public static Coro PlayOnceForDuration(this Puppet puppet, string animationName, float duration, bool fromSetupPose = false)
    {
        puppet.TimeScale = puppet.Rig.Clips.TryGetValue(animationName, out var clip) && duration > 0 ? clip.Duration / duration : 1;
        return puppet.PlayOnce(animationName, () => puppet.TimeScale = 1, fromSetupPose);
    }

    public static float GetDuration(this Puppet puppet, string animationName) =>
        puppet.Rig.Clips.GetValueOrDefault(animationName)?.Duration ?? MissingClipDuration;

    /// <summary>Ends with the clip or, if it is looped, after its first pass.</summary>
    public static IEnumerator AnimateAsync(this Puppet? puppet, string animationName, bool cycled, bool fromSetupPose = false)
    {
        if (!puppet.CheckIfCanPlay(animationName, fromSetupPose) || puppet.Play(animationName, cycled) is not { } entry) yield break;
        if (fromSetupPose) puppet.Apply();
        yield return entry;
    }

    // A clip that cannot be played ends immediately, so an action that starts it again would recurse for ever.
    private static void RunDoneAction(Action done)
    {
        var onDoneAnimationBlock = World.Local<DoneBlock>().Lock;
        if (!onDoneAnimationBlock.Unlocked)
        {
            Log.Error("Trying to restart failed animation. Discarding to prevent loop");
            return;
        }

        using (onDoneAnimationBlock.Lock()) done();
    }

    private sealed class DoneBlock
    {
        public LoopLock Lock { get; } = new();
    }
}
