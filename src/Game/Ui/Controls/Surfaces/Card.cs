namespace Game.Ui.Controls.Surfaces;

/// <summary>A plum box with a light line and a shadow. It cannot be pressed; <see cref="KeyButton"/> is the card that can.</summary>
public class Card(Gradient? fill = null, Corners? corners = null) : Graphic
{
    private const float GoldenWidth = 7;

    public Gradient Fill { get; set => Change(ref field, value); } = fill ?? Fills.Card;

    public Corners Corners { get; set => Change(ref field, value); } = corners ?? Radius.Card;

    public Shadow Shadow { get; set => Change(ref field, value); } = Elevation.Card;

    public Rim Rim { get; set => Change(ref field, value); }

    /// <summary>The strength of the light line.</summary>
    public float Shine { get; set => Change(ref field, value); } = 0.22f;

    /// <summary>The frame of what comes next and of what is for sale now.</summary>
    public bool IsGolden { get; set => Change(ref field, value); }

    /// <summary>The ground that rises from the bottom of a full-screen picture.</summary>
    public static Card Sheet(Place place) =>
        new(Fills.Window, Corners.Top(Radius.Sheet)) { Name = "Sheet", Place = place, Shadow = Elevation.Popup };

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (IsGolden)
            mesh.AddBox(rect.Grow(GoldenWidth), Fills.Golden, Corners.Largest + GoldenWidth, shadow: Shadow, outline: GoldenWidth + 2);
        mesh.AddBox(rect, Fill, Corners, Rim, IsGolden ? default : Shadow);
        if (Shine > 0) mesh.AddShine(rect, Corners, Shine);
    }
}
