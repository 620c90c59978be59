using DesignImporter.Editor;
using Tarnwick.Inspect.Examples;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Tools;

/// <summary>A street at night with the example components, and an empty object for imported designs.</summary>
internal sealed class ToolScene : Component, IDUVO
{
    public const float Height = 900;

    private readonly EnterExitContext _sections = new();
    private readonly GameObject _scrolled = new("Scrolled") { Place = Place.Top(0, 0).PivotedAt(0.5f, 1) };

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

    /// <summary>Shows the imported designs below the tabs. They can be scrolled.</summary>
    public GameObject Imported { get; } = new("Imported") { Place = Place.Inset(top: ToolTabs.Height) };

    /// <summary>The parent of imported designs, as large as the canvas.</summary>
    public GameObject Design { get; } = new("Design");

    /// <summary>Called in each frame, also while the scene is hidden.</summary>
    public void LayOutDesign()
    {
        // An import moves the parent into the corner of the canvas, from where it measures.
        if (DesignProcessInfo.Current.IsLoading) return;

        var size = World.Current.Canvas.Size;
        Design.Place = Place.TopLeft(0, 0, size.X, size.Y).PivotedAt(0, 0);
        var length = Design.Children.Select(design => Design.CanvasRect.Top - design.CanvasRect.Bottom).DefaultIfEmpty().Max();
        _scrolled.Place = _scrolled.Place with { Size = new Vector2(0, length) };
    }

    void IDUVO.Inspect()
    {
        using var context = _sections.StartContext();
        foreach (var component in GameObject.GetAllInChildren<IDUVO>())
            if (component != this) component.Enter_Inspect().Nl();
    }

    protected override GameObject Layout()
    {
        Imported.Add(new ScrollView { Content = _scrolled }).AddChild(_scrolled).AddChild(Design);
        return new GameObject("Scene") { Children = [Street, Imported] };
    }

    private static GameObject House(float x, float width, float height) => new("House")
    {
        Place = Place.BottomLeft(x, 0, width, height),
        Components = [new Box(Palette.Ink, Corners.Top(Radius.Row))],
    };
}
