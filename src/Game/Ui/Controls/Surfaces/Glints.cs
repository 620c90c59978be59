namespace Game.Ui.Controls.Surfaces;

/// <summary>Twinkling stars at the corners of something that can be collected.</summary>
public sealed class Glints : Component
{
    private const string Star = "sparkles/yellow";
    private const float BeatsPerSecond = 0.8f;

    private readonly Image _left = new(Star) { Place = Place.TopLeft(-36, -14, 44, 44) };
    private readonly Image _right = new(Star) { Place = Place.BottomRight(-30, 8, 36, 36) };

    protected override GameObject Layout() => new("Glints") { Place = Place.Fill.Floating(), Children = [_left, _right] };

    protected override void Update()
    {
        var swing = 0.3f * (float)Math.Sin(Time.UnscaledElapsed * BeatsPerSecond * Math.Tau);
        _left.GameObject.Scale = new Vector2(0.85f + swing);
        _right.GameObject.Scale = new Vector2(0.85f - swing);
    }
}
