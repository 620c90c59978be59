namespace Gallery.Scenes.Effects;

internal sealed class ProgressShapesScene : Scene
{
    private readonly List<ProgressBarMaterialController> _shapes = [];

    protected override IEnumerable<Step> Steps => [new("fill up", () => _shapes.ForEach(shape => shape.SetTargetFillAmount(1, 0.8f)))];

    protected override void Build()
    {
        Show(new Box(Palette.Plum800));
        foreach (var (column, fill) in new[] { 0.04f, 0.3f, 0.7f }.Index())
        {
            var x = 60 + column * 330;
            ShowShape(ProgressBarMaterialController.RingShader, Place.TopLeft(x, 80, 300, 300), fill, segments: 0);
            ShowShape(ProgressBarMaterialController.RingShader, Place.TopLeft(x, 440, 300, 300), fill, segments: 4);
            ShowShape(ProgressBarMaterialController.BarShader, Place.Top(820 + column * 90, 56, 60), fill, segments: 0);
            ShowShape(ProgressBarMaterialController.BarShader, Place.Top(1120 + column * 90, 56, 60), fill, segments: 8);
        }

        Graphic[] dots = [.. Enumerable.Range(0, 8).Select(Dot)];
        Show(dots.Select(dot => dot.GameObject));
        Show(new LoadingIconRotator { LoadingCircles = dots, BackColor = Palette.Plum600 });
    }

    private static Box Dot(int index) => new(Color.White, 24)
    {
        Place = Place.Square(48) with { Position = new Vector2(0, 110).Rotate(-45 * index) - new Vector2(0, 680) },
    };

    private void ShowShape(string shader, Place place, float fill, int segments)
    {
        _shapes.Add(Shape(Palette.Sun, fill));
        Show(Shape(Palette.Ink, 1), _shapes[^1]);

        ProgressBarMaterialController Shape(Color color, float amount) =>
            new(shader) { Place = place, Color = color, Segmented = segments > 0, SegmentsCount = segments, FillAmount = amount };
    }
}

internal sealed class RoundedShapesScene : Scene
{
    protected override void Build()
    {
        Show(new Box(Palette.Plum600));
        var names = RoundedGraphic.CompatibleShaders.Select(shader => shader.Name[RoundedGraphic.ShaderFolder.Length..]).Order();
        foreach (var (index, name) in names.Index())
        {
            var (x, y) = (40 + index % 3 * 345, 40 + index / 3 * 310);
            var caption = new Label(name.SimplifyDirectory(), Style.Tiny) { Place = Place.TopLeft(x, y + 210, 310, 70) };
            Show(Shape(name, Place.TopLeft(x, y, 310, 200)), caption);
        }
    }

    private static RoundedGraphic Shape(string name, Place place)
    {
        var shape = new RoundedGraphic(name, 50) { Place = place, Color = Palette.Sun };
        if (!shape.Material.Has(RoundedShaderTags.Hide))
        {
            shape.Sprite = new Sprite(Checks());
            shape.Color = Color.White;
        }

        if (shape.Material.Has(RoundedShaderTags.AtlasedPosition)) shape.PositionData = RoundedGraphic.PositionDataType.AtlasPosition;
        if (shape.Material.Has(RoundedShaderTags.FadePosition)) shape.PositionData = RoundedGraphic.PositionDataType.FadeOutPosition;
        shape.LinkedCorners = shape.Material.Has(RoundedShaderTags.LinkedCourners);
        if (!shape.LinkedCorners)
        {
            shape[RoundedGraphic.Corner.Down_Left] = 0;
            shape[RoundedGraphic.Corner.Up_Right] = 100;
        }

        return shape;
    }

    private static Texture Checks()
    {
        const int Side = 32;
        var texture = new Texture(Side, Side, TextureFormat.Alpha);
        texture.Write(0, 0, Side, Side,
            [.. Enumerable.Range(0, Side * Side).Select(i => (byte)((i / 8 + i / Side / 8) % 2 == 0 ? 255 : 90))]);
        return texture;
    }
}
