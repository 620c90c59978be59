/*
 * Edits rectangles and insets as plain numbers: each method copies the value into locals, passes
 * these to the editors of single numbers or vectors, and builds a new value if they differ from
 * before. The returned token does not decide that, because it is also true when something else
 * changed earlier in the pass.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>
    /// Func and Action cannot take a ref parameter, so the editor of one side needs its own
    /// delegate.
    /// </summary>
    private delegate ChangesToken SideEditor(TextLabel label, ref int side);

    /// <summary>The edges: left, lower, right and upper.</summary>
    public static ChangesToken Edit(this TextLabel label, ref Rect val)
    {
        // A rectangle from (1, 2) to (4, 6) shows as 1, 2, 4, 6. Typing 5 for the third moves only
        // the right edge.
        var edges = new Vector4(val.X, val.Y, val.Right, val.Top);
        var shown = edges;
        var token = label.Edit(ref edges);
        if (edges != shown) val = Rect.Between(new Vector2(edges.X, edges.Y), new Vector2(edges.Z, edges.W));
        return token;
    }

    /// <summary>Centre and size of a rectangle within the unit square.</summary>
    public static ChangesToken Edit_01(ref Rect val)
    {
        // A new size keeps the centre: at centre 0.5, going from width 0.2 to 0.4 moves the edges
        // from 0.4 and 0.6 to 0.3 and 0.7.
        var centre = val.Centre;
        var size = val.Size;
        var token = "X".DuvoLabel(30).Edit_01(ref centre.X).Nl()
            | "Y".DuvoLabel(30).Edit_01(ref centre.Y).Nl()
            | "W".DuvoLabel(30).Edit_01(ref size.X).Nl()
            | "H".DuvoLabel(30).Edit_01(ref size.Y).Nl();
        if (centre != val.Centre || size != val.Size) val = Rect.Around(centre, size);
        return token;
    }

    /// <summary>The room at the four sides.</summary>
    public static ChangesToken Edit(ref Insets val) => EditSides(ref val, static (TextLabel label, ref int side) => label.Edit(ref side));

    public static ChangesToken Edit(ref Insets val, int min, int max) =>
        EditSides(ref val, (TextLabel label, ref int side) => label.Edit(ref side, min, max));

    private static ChangesToken EditSides(ref Insets val, SideEditor edit)
    {
        // The casts cut off fractions, so 2.7 shows as 2. The value keeps its fraction until one
        // side is edited; then all four are written as whole numbers.
        var left = (int)val.Left;
        var right = (int)val.Right;
        var top = (int)val.Top;
        var bottom = (int)val.Bottom;
        var shown = (left, right, top, bottom);
        var token = edit("Left".DuvoLabel(70), ref left).Nl()
            | edit("Right".DuvoLabel(70), ref right).Nl()
            | edit("Top".DuvoLabel(70), ref top).Nl()
            | edit("Bottom".DuvoLabel(70), ref bottom).Nl();
        // The constructor takes left, top, right, bottom, which is not the order of the rows
        // above.
        if (shown != (left, right, top, bottom)) val = new Insets(left, top, right, bottom);
        return token;
    }
}
