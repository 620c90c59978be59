namespace Tarnwick.SpecialEffects;

/// <summary>Marks the object that is drawn, with its children and without what lies in front, for the blurred background.</summary>
public sealed partial class ScreenBlurBackgroundController : Singleton.BehaniourBase
{
    public override string InspectedCategory => Singleton.Categories.RENDERING;

    public bool IsSetupAndEnabled => IsRunning;

    public void RenderTo(RenderTexture texture) => Graphics.Render(GameObject, texture);
}
