using System.Collections;

namespace Game.Ui.Rigs;

/// <summary>Makes the puppet on its object come in with one clip and then repeat another, each time it is shown.</summary>
public sealed class StartIdleRigAnimation(string startAnimationName = "start", string idleAnimationName = "idle") : Component
{
    private Puppet? Puppet => field ??= GameObject.Get<Puppet>();

    public IEnumerator StartAsync(Action? onStarted = null)
    {
        if (startAnimationName.Length > 0)
        {
            yield return Puppet.AnimateAsync(startAnimationName, cycled: false, fromSetupPose: true);
            onStarted?.Invoke();
        }

        yield return StartIdleAsync();
    }

    public IEnumerator StartIdleAsync()
    {
        if (idleAnimationName.Length > 0) yield return Puppet.AnimateAsync(idleAnimationName, cycled: true);
    }

    protected override void OnEnabled() => StartRoutine(StartAsync());
}
