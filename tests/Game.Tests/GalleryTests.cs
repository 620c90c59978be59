using Gallery;

namespace Game.Tests;

public class GalleryTests
{
    public static TheoryData<string> Scenes => [.. SceneCatalogue.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_scene_plays_and_builds_its_meshes_without_an_error(string name)
    {
        using var stage = new Stage(new WorldOptions());
        var blank = stage.Play(name)
            .Where(_ => stage.World.Canvas.GetAllInChildren<Graphic>().Sum(graphic => graphic.Mesh.Vertices.Length) == 0)
            .Select(picture => $"{picture} shows nothing")
            .ToList();

        string[] faults = [.. stage.Close(), .. blank];
        Assert.True(faults is [], string.Join('\n', faults));
    }
}
