namespace Game.Ui.Loading;

/// <summary>Drifts its object to the right, and brings it back from the left once it has gone.</summary>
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
