using Tarnwick.Inspect.Examples;

namespace Game.Tests.DevPanel;

public sealed class ToolModeTests : IDisposable
{
    private readonly World _world = new(new() { HasEditor = true, IsPlaying = false });

    public ToolModeTests()
    {
        ToolMode.Start();
        _world.Run(0.1);
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_building_page_names_what_differs_from_the_chosen_build()
    {
        Tap("Building");
        Assert.Contains(_world.GuiLines(), line => line.Contains("Supported Android Version: 6.0"));
        Assert.Contains(_world.GuiLines(), line => line.EndsWith("Release"));

        Tap("DEVELOP");
        Assert.Equal("DEVELOP", Preferences.GetString("BldRel"));
        Assert.Contains(_world.GuiLines(), line => line.EndsWith("Release"));
        Assert.Contains(_world.GuiLines(), line => line.EndsWith("Develop: expected on"));
        Assert.Contains(_world.GuiLines(), line => line.Contains("Use Build_APK Build Config"));
    }

    [Fact]
    public void The_example_lights_a_lamp_of_the_scene()
    {
        Tap("Scene", "Duvokit_ExampleComponent on Examples", "Example");
        Assert.DoesNotContain(_world.GuiLines(), line => line.Contains("Documentation") || line.Contains("I will not be seen"));

        Tap("Nested Inspect", "Search for Component", "Light");
        Tap(">None [Show]", "Lamp on Lamp", "Set Night");
        var night = _world.Canvas.GetInChildren<Lamp>()!.Color;
        Tap("Set Day");
        Assert.NotEqual(night, _world.Canvas.GetInChildren<Lamp>()!.Color);
    }

    [Fact]
    public void The_design_page_imports_into_the_scene()
    {
        Assert.EndsWith(": Token is null", Singleton.Get<OxaInspector>()!.NeedAttention());
        Tap("Design", "Settings");
        Assert.Contains(_world.GuiLines(), line => line.Contains("Authenticate"));
        Assert.True(ToolMode.DesignRoot!.IsWithin(_world.Canvas));

        ToolMode.DesignRoot!.AddChild(new GameObject("Earlier design"));
        Tap("Imported", "Remove all");
        Assert.Empty(ToolMode.DesignRoot!.Children);
    }

    [Fact]
    public void An_imported_design_lies_below_the_tabs_and_can_be_scrolled_to_its_end()
    {
        var canvas = _world.Canvas.CanvasRect;
        var tabs = _world.FindGui("Imported").CanvasRect;

        // As an import does it.
        ToolMode.DesignRoot!.CanvasPosition = Vector2.Zero;
        Assert.Equal(canvas, ToolMode.DesignRoot.CanvasRect);

        var design = ToolMode.DesignRoot.AddChild(new GameObject { Place = Place.TopLeft(0, 0, canvas.Width, canvas.Height) });
        Tap("Imported");
        Assert.Equal(tabs, _world.FindGui("Imported").CanvasRect);
        Assert.InRange(design.CanvasRect.Top, canvas.Top - 110, tabs.Bottom);

        Pointer.Wheel(canvas.Centre, -5);
        _world.Run(1);
        Assert.Equal(canvas.Bottom, design.CanvasRect.Bottom, 1f);
    }

    [Fact]
    public void A_label_gets_another_text_and_its_object_the_name_of_that()
    {
        var words = new LocalizeRichLabel(new("ui.wrong")) { Suffix = "!" };
        var label = _world.Canvas.AddChild(new Label(Style.Body) { Components = [words] });
        Singleton.Get<OxaInspector>()!.GameObject.Active = false;
        _world.Inspect(((IDUVO)words).Inspect);
        _world.TapAt(_world.FindGui("[ui.wrong]").CanvasRect.Centre);
        _world.Type("ui.right");
        _world.Press(Key.Enter);
        _world.Run(0.1);

        Assert.Equal("ui.right!", label.Text);
        Tap("Set GO Name");
        Assert.Equal("[t] right!", label.Name);
    }

    [Fact]
    public void The_last_error_is_shown_below_the_panel()
    {
        Tap("Design", "Settings", "Authenticate");
        Assert.Contains(_world.GuiLines(), line => line.Contains("The design importer is not set up"));

        Tap("Copy", "Close");
        Assert.StartsWith("The design importer is not set up", Device.Clipboard);
        Assert.DoesNotContain(_world.GuiLines(), line => line.Contains("is not set up"));
    }

    private void Tap(params string[] controls)
    {
        foreach (var control in controls)
        {
            _world.TapGui(control);
            _world.Run(0.1);
        }
    }
}
