namespace Tarnwick.Inspect.Examples;

/// <summary>Fills its object with the colour of the scene's fog, which is thickest at the bottom.</summary>
public sealed class SceneFog : Component
{
    private readonly Box _box = new();

    public static Color Color { get => World.Local<Weather>().Fog; set => World.Local<Weather>().Fog = value; }

    protected override GameObject Layout() => new("Fog") { Components = [_box] };

    protected override void LateUpdate() => _box.Fill = new Gradient(Color.WithAlpha(0), Color.WithAlpha(0.9f));

    private sealed class Weather
    {
        public Color Fog { get; set; } = Color.Hex(0x6C5A8C);
    }
}
