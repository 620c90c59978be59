using Gallery;

namespace Game.Tests;

public class GalleryTests
{
    public static TheoryData<string> Scenes => [.. SceneCatalogue.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_scene_plays_and_builds_its_meshes_without_an_error(string name)
    {
        using var stage = new Stage();
        foreach (var picture in stage.Play(name))
        {
            var vertices = stage.World.Canvas.GetAllInChildren<Graphic>().Sum(graphic => graphic.Mesh.Vertices.Length);
            Assert.True(vertices > 0 || stage.Errors is not [], $"{picture} shows nothing");
        }

        Assert.True(stage.Errors is [], string.Join('\n', stage.Errors));
    }
}
