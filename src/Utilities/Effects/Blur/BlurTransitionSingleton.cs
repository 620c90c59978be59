namespace Tarnwick.SpecialEffects;

/// <summary>The transition that covers the whole screen, found through the service registry.</summary>
public sealed class BlurTransitionSingleton : BlurTransitionSimple, Singleton.ITwSingleton
{
    public string InspectedCategory => Singleton.Categories.SCENE_MGMT;

    /// <summary>Makes the change behind the cover, or at once where there is no cover.</summary>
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
