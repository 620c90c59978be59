namespace Tarnwick.SpecialEffects;

/// <summary>The transition that covers the whole screen, found through the service registry.</summary>
public sealed class BlurTransitionSingleton : BlurTransitionSimple, Singleton.ITwSingleton
{
    public string InspectedCategory => Singleton.Categories.SCENE_MGMT;

    protected override void OnCreated()
    {
        Singleton.Collector.RegisterService<BlurTransitionSimple>(this);
        Singleton.Collector.RegisterService(this);
    }
}
