namespace Game.Ui.Loading;

/// <summary>Moves its object slowly to the right. Once it has left the screen, it comes back from the left.</summary>
public sealed class LoadingCloudView(float speed) : Component
{
    protected override void Update()
    {
        var position = GameObject.LocalPosition;
        position.X += speed * Time.DeltaTime;
        if (position.X > Screen.CanvasWidth) position.X = -Screen.CanvasWidth;
        GameObject.LocalPosition = position;
    }
}
