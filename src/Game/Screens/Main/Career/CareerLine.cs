namespace Game.Screens.Main.Career;

/// <summary>A piece of the line along the ladder of jobs: a coloured rail, or a mere groove.</summary>
public sealed class CareerLine : Graphic
{
    private const float GrooveWidth = 8;

    /// <summary>Null leaves the groove.</summary>
    public KeyColors? Colors { get; set => Change(ref field, value); }

    /// <summary>How far below the top the rail begins.</summary>
    public float StartsAt { get; set => Change(ref field, value); }

    /// <summary>The lowest piece is rounded off.</summary>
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
