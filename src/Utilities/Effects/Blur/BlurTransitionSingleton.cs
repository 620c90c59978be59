namespace Tarnwick.SpecialEffects;

/// <summary>The transition that covers the whole screen, registered as a <see cref="Singleton"/>.</summary>
public sealed class BlurTransitionSingleton : BlurTransitionSimple, Singleton.ITwSingleton
{
    public string InspectedCategory => Singleton.Categories.SCENE_MGMT;

    /// <summary>Makes the change while the screen is covered, or at once when there is no <see cref="BlurTransitionSingleton"/>.</summary>
    public static void Behind(Action change, ScreenBlurController.ProcessCommand? transitionMode = null)
    {
        if (Singleton.Get<BlurTransitionSingleton>() is { } cover) cover.Transition(change, transitionMode);
        else change();
    }

    protected override void OnCreated()
    {
        Singleton.Collector.RegisterService<BlurTransitionSimple>(this);
        Singleton.Collector.RegisterService(this);
    }
}
