namespace Tarnwick.SpecialEffects;

/// <summary>
/// Makes its object, with all below it and nothing in front of it, the picture that the blurred background is taken from.
/// </summary>
public sealed class ScreenBlurBackgroundController : Singleton.BehaniourBase
{
    public override string InspectedCategory => Singleton.Categories.RENDERING;

    public bool IsSetupAndEnabled => IsRunning;

    public void RenderTo(RenderTexture texture) => Graphics.Render(GameObject, texture);
}
