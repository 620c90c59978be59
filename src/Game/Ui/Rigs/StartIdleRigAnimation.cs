using System.Collections;

namespace Game.Ui.Rigs;

/// <summary>Whenever its object is shown, plays a start clip of the puppet on it and then repeats an idle clip.</summary>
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
