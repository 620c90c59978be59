namespace Game.Screens.Main.Career;

/// <summary>One cell's section of the vertical line along the list of jobs: a coloured rail or an empty groove.</summary>
public sealed class CareerLine : Graphic
{
    private const float GrooveWidth = 8;

    /// <summary>Colours of the rail; null draws only the groove.</summary>
    public KeyColors? Colors { get; set => Change(ref field, value); }

    /// <summary>Distance from the top at which the rail starts.</summary>
    public float StartsAt { get; set => Change(ref field, value); }

    /// <summary>Set for the lowest section, whose end is rounded.</summary>
    public bool IsFoot { get; set => Change(ref field, value); }

    protected override void Build(Mesh mesh, Rect rect)
    {
        mesh.AddQuad(rect with { X = rect.Centre.X - GrooveWidth / 2, Width = GrooveWidth }, Palette.Ink.WithAlpha(0.4f));
        if (Colors is not { } colors) return;

        var rail = rect.Shrink(new Insets(Top: StartsAt));
        if (IsFoot)
        {
            var foot = rail with { Height = rail.Width };
            mesh.AddBox(foot, Palette.Ink, Corners.Round);
            mesh.AddBox(foot.Shrink(5), colors.Base, Corners.Round);
            mesh.Use(texture: null);
            rail = rail.Shrink(new Insets(Bottom: rail.Width / 2));
        }

        mesh.AddQuad(rail, Palette.Ink);
        mesh.AddQuad(rail.Shrink((5, 0)), colors.Base);
        mesh.AddQuad(rail with { X = rail.X + 7, Width = 4 }, colors.Light);
    }
}
