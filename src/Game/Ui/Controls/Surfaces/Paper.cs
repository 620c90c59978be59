namespace Game.Ui.Controls.Surfaces;

/// <summary>The edge of a speech bubble from which its tail points.</summary>
public enum TailSide { None, Top, Bottom, Left, Right }

/// <summary>A sheet of paper, the background of notes, photographs and speech bubbles. It can have tape or a tail.</summary>
public class Paper(float corner = Radius.Picture) : Graphic
{
    private const float TailLength = 26;
    private const float TailHalfWidth = 20;
    private static readonly Vector2 TapeSize = new(96, 31);

    // The shadow is only visible below the note, so on a pale background its upper edge would be invisible.
    private static readonly Rim NoteEdge = new(3, Palette.Ink.WithAlpha(0.16f));

    public bool IsTaped { get; set => Change(ref field, value); }

    public TailSide Tail { get; set => Change(ref field, value); }

    /// <summary>The tail's distance from the left or top end of its edge; if negative, from the other end. Null is the middle.</summary>
    public float? TailAt { get; set => Change(ref field, value); }

    protected virtual Shadow Shadow => Elevation.Card;

    protected virtual Rim Edge => IsTaped ? NoteEdge : default;

    protected override void Build(Mesh mesh, Rect rect)
    {
        mesh.AddBox(rect, Fills.Paper, corner, rim: Edge, shadow: Shadow);
        if (Tail != TailSide.None) AddTail(mesh, rect);
        if (!IsTaped) return;
        mesh.AddTape(new Vector2(rect.Left + 30, rect.Top - 3), TapeSize, 28);
        mesh.AddTape(new Vector2(rect.Right - 30, rect.Top - 4), TapeSize, -26);
    }

    private void AddTail(Mesh mesh, Rect rect)
    {
        var length = Tail is TailSide.Top or TailSide.Bottom ? rect.Width : rect.Height;
        var at = TailAt switch { null => length / 2, < 0 and var fromEnd => length + fromEnd, var fromStart => fromStart.Value };
        var (root, outwards) = Tail switch
        {
            TailSide.Top => (new Vector2(rect.Left + at, rect.Top), Vector2.UnitY),
            TailSide.Bottom => (new Vector2(rect.Left + at, rect.Bottom), -Vector2.UnitY),
            TailSide.Left => (new Vector2(rect.Left, rect.Top - at), -Vector2.UnitX),
            _ => (new Vector2(rect.Right, rect.Top - at), Vector2.UnitX),
        };
        var across = new Vector2(outwards.Y, -outwards.X) * TailHalfWidth;
        var sunk = root - outwards * (3 + Edge.Width);
        var color = Fills.Paper.At((rect.Top - root.Y) / rect.Height);
        if (Edge.Width > 0) AddTriangle(across + across * (Edge.Width / TailHalfWidth), TailLength + Edge.Width, Edge.Color);
        AddTriangle(across, TailLength, color);

        void AddTriangle(Vector2 halfWidth, float height, Color fill) =>
            mesh.AddPolygon([sunk - halfWidth, root + outwards * height - halfWidth / 5, sunk + halfWidth], fill);
    }
}
