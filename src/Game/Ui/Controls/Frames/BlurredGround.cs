namespace Game.Ui.Controls.Frames;

/// <summary>
/// Draws a blurred picture of the screen below a popup. It draws nothing in a scene without a <see cref="ScreenBlurController"/>.
/// </summary>
public sealed class BlurredGround : Component
{
    protected override void OnCreated()
    {
        if (Singleton.Get<ScreenBlurController>() is not null) GameObject.Add(BlurredScreen.Background());
    }
}
