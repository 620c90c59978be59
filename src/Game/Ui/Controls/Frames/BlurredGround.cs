namespace Game.Ui.Controls.Frames;

/// <summary>The blurred picture of the screen that a popup was opened over. Without a blur in the scene it draws nothing.</summary>
public sealed class BlurredGround : Component
{
    protected override void OnCreated()
    {
        if (Singleton.Get<ScreenBlurController>() is not null) GameObject.Add(BlurredScreen.Background());
    }
}
