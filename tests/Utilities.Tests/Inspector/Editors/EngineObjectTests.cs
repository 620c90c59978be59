using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Editors;

public sealed class EngineObjectTests : InspectorTest
{
    [Fact]
    public void A_material_is_edited_input_by_input()
    {
        var material = new Material(Shader.Plain);
        var glow = new ShaderProperty.FloatValue("_Glow");
        var tint = new ShaderProperty.VectorValue("_Tint");
        var colour = new ShaderProperty.ColorFloat4Value("_Colour");
        Page = () =>
        {
            var token = material.DuvoToken();
            token.Edit("FAST").Nl();
            token.Edit(glow).Nl();
            token.Edit(tint, "Tint").Nl();
            token.Edit(new ShaderProperty.TextureValue("_Mask")).Nl();
            token.Edit(colour, "Colour").Nl();
            token.Edit(glow, "Strength", 0, 1).Nl();
        };
        Tap("FAST");
        Type("0", "0.5");
        Assert.True(material.IsKeywordEnabled("FAST"));
        Assert.Equal(0.5f, material.GetFloat("_Glow"));
        Assert.Equal(Vector4.Zero, material.GetVector("_Tint"));
        Assert.Equal(["_Mask [NULL]", "<inspector/Empty>  >Colour [Show]", "Strength [0.500]  (0.5)"], Lines.TakeLast(3));

        var slider = World.FindGui("(0.5)").CanvasRect.Centre;
        World.Drag(slider, slider + new Vector2(2000, 0));
        Assert.Equal(1, material.GetFloat("_Glow"));
    }

    [Fact]
    public void A_missing_component_is_found_below_its_parent_or_added_to_it()
    {
        var child = new Group { Name = "Child" };
        var parent = Show(new GameObject("Parent") { Children = [child] });
        Group? group = null;
        Image? image = null;
        Page = () =>
        {
            "Group".DuvoLabel().Edit_IfNull(ref group, parent).Nl();
            "Image".DuvoLabel().Edit_IfNull(ref image, parent).Nl();
            "Found".DuvoLabel().Edit(ref group, allowSceneObjects: true).Nl();
        };
        Tap("Get Component()");
        Assert.Same(child, group);
        Tap("Add Component");
        World.Step();
        Assert.Same(parent.Get<Image>(), image);
        Assert.Equal(["Found [Child]"], Lines);
    }
}
