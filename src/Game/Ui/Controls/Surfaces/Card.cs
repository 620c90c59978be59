namespace Game.Ui.Controls.Surfaces;

/// <summary>A box with a highlight along its upper edge and a shadow. A card that can be pressed is a <see cref="KeyButton"/>.</summary>
public class Card(Gradient? fill = null, Corners? corners = null) : Graphic
{
    private const float GoldenWidth = 7;

    public Gradient Fill { get; set => Change(ref field, value); } = fill ?? Fills.Card;

    public Corners Corners { get; set => Change(ref field, value); } = corners ?? Radius.Card;

    public Shadow Shadow { get; set => Change(ref field, value); } = Elevation.Card;

    public Rim Rim { get; set => Change(ref field, value); }

    /// <summary>The opacity of the highlight.</summary>
    public float Shine { get; set => Change(ref field, value); } = 0.22f;

    /// <summary>Adds a golden frame, which marks the next thing to buy and current offers.</summary>
    public bool IsGolden { get; set => Change(ref field, value); }

    /// <summary>The background of the controls below a full-screen picture.</summary>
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
