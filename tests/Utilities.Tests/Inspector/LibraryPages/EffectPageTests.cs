namespace Utilities.Tests.Inspector.LibraryPages;

/// <summary>What the developer pages of effects and animated values do to the objects that they show.</summary>
public sealed class EffectPageTests : InspectorTest
{
    [Fact]
    public void Only_its_own_controls_inset_a_graphic()
    {
        var box = Show(new RoundedGraphic { Place = Place.Centre(200, 100), Modules = { new RoundedButtonStretchedUniformOffset() } });
        Page = ((IDUVO)box).Inspect;
        Tap("StretchedOffset", "Refresh size (100)");
        Assert.Equal(new Vector2(200, 100), box.GameObject.Size);

        Tap("Stretch Anchors");
        Assert.Equal(Screen.CanvasSize + new Vector2(200, 100), box.GameObject.Size);
    }

    [Fact]
    public void A_sprite_is_offered_where_the_shader_draws_it()
    {
        Page = ((IDUVO)Show(new RoundedGraphic())).Inspect;
        World.Step();
        Assert.DoesNotContain(Lines, IsSprite);
        Tap(">Box [Show]", "Pixel Perfect");
        World.Step();
        Assert.Equal("Tile [NULL]", Lines.Single(IsSprite));

        static bool IsSprite(string line) => line.EndsWith("[NULL]");
    }

    [Fact]
    public void A_graphic_takes_the_material_of_another_and_then_a_copy_of_it()
    {
        var other = Show(new RoundedGraphic("Gradient"));
        var box = Show(new RoundedGraphic { Name = "Door" });
        Page = ((IDUVO)box).Inspect;
        Tap(">1: Box [Show]", "0: Gradient");
        Assert.Same(other.Material, box.Material);

        Tap("Create Instance of Gradient");
        Assert.Equal("Instanced material of Door", box.Material!.Name);
        Assert.Equal((other.Material!.Shader, "Tarnwick/UI/Procedural/Gradient"), (box.Material.Shader, other.Material.Name));
    }

    [Fact]
    public void A_value_moves_on_when_its_page_is_opened_and_rests_when_its_speed_is_changed()
    {
        var point = new LinkedLerp.Vector2Value("Point") { TargetValue = Vector2.One };
        var list = new List<LinkedLerp.BaseLerp> { point };
        var meta = new CollectionInspectorMeta("Values");
        Page = () => meta.Edit_List(list).Nl();
        Tap("Enter");
        Assert.Equal(Vector2.One, point.TargetValue);

        Type("[1]", "5");
        Assert.Equal((5, Vector2.Zero), (point.SpeedLimit, point.TargetValue));
    }

    [Fact]
    public void Properties_are_changed_for_all_shaders_at_once()
    {
        var fog = new ShaderProperty.ColorFeature("_Fog", "FOG");
        Page = fog.Inspect;
        Tap(">Color [Show]");
        World.TapGui(World.FindGuiPictures(null)[^1].Button);
        World.Step();
        Assert.Equal(0.5f, Shader.Globals.GetColor("_Fog").A, 0.01);
        Assert.True(Shader.Globals.IsKeywordEnabled("FOG"));

        var glow = new ShaderProperty.FloatValue("_Glow", 0, 4);
        Page = glow.Inspect;
        Tap("(0)");
        Assert.Equal((2, 0), (glow.LatestValue, Shader.Globals.GetFloat("_Glow")));
        glow.SetGlobal(1);
        Tap("(1)");
        Assert.Equal(2, Shader.Globals.GetFloat("_Glow"));
    }
}
