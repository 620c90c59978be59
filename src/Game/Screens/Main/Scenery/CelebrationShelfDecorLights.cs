namespace Game.Screens.Main.Scenery;

/// <summary>Fades the image of its GameObject out and in repeatedly.</summary>
public sealed class CelebrationShelfDecorLights(float speed = 0.5f) : Component
{
    private bool _up;

    protected override void Update()
    {
        if (!GameObject.Get<Image>().IsLerpingAlphaBySpeed(_up ? 1 : 0, speed)) _up = !_up;
    }
}
