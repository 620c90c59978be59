using Tarnwick.Inspect.Examples;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Tools;

/// <summary>A street at night with the example components, and an empty object for imported designs.</summary>
internal sealed class ToolScene : Component, IDUVO
{
    public const float Height = 900;

    private readonly EnterExitContext _sections = new();

    public GameObject Street { get; } = new("Street")
    {
        Place = Place.Top(0, Height),
        Components = [new Box(new Gradient(Palette.Zenith, Palette.Plum700))],
        Children =
        [
            House(x: 60, width: 260, height: 430),
            House(x: 380, width: 220, height: 560),
            House(x: 760, width: 270, height: 380),
            new SceneFog(),
            new GameObject("Post") { Place = Place.BottomLeft(672, 0, 16, 520), Components = [new Box(Palette.Ink)] },
            new Lamp { Place = Place.BottomLeft(480, 320, 400, 400) },
            new GameObject("Examples") { Components = [new Duvokit_ExampleComponent(), new Duvokit_ExampleNested()] },
        ],
    };

    /// <summary>The parent of imported designs, which measure from its corner.</summary>
    public GameObject Design { get; } = new("Design") { Place = Place.Fill with { Pivot = Vector2.Zero } };

    void IDUVO.Inspect()
    {
        using var context = _sections.StartContext();
        foreach (var component in GameObject.GetAllInChildren<IDUVO>())
            if (component != this) component.Enter_Inspect().Nl();
    }

    protected override GameObject Layout() => new("Scene")
    {
        Children = [Street, Design],
    };

    private static GameObject House(float x, float width, float height) => new("House")
    {
        Place = Place.BottomLeft(x, 0, width, height),
        Components = [new Box(Palette.Ink, Corners.Top(Radius.Row))],
    };
}
