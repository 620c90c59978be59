/*
 * Edits rectangles and insets by way of simpler parts. Each editor gives EditParts a function that
 * takes the value apart, one that draws fields for the parts and one that builds the value again.
 * Both editors for insets share EditSides and differ only in the field they pass for a side.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>
    /// A delegate type of its own is needed because Func cannot take a ref parameter.
    /// </summary>
    private delegate ChangesToken SideEditor(TextLabel label, ref int side);

    /// <summary>The edges: left, lower, right and upper.</summary>
    public static ChangesToken Edit(this TextLabel label, ref Rect val) => EditParts(
        ref val,
        static rect => new Vector4(rect.X, rect.Y, rect.Right, rect.Top),
        (ref Vector4 edges) => label.Edit(ref edges),
        static edges => Rect.Between(new Vector2(edges.X, edges.Y), new Vector2(edges.Z, edges.W)));

    /// <summary>Centre and size of a rectangle within the unit square.</summary>
    public static ChangesToken Edit_01(ref Rect val) => EditParts(
        ref val,
        static rect => (rect.Centre, rect.Size),
        static (ref (Vector2 Centre, Vector2 Size) parts) =>
            "X".DuvoLabel(30).Edit_01(ref parts.Centre.X).Nl()
            | "Y".DuvoLabel(30).Edit_01(ref parts.Centre.Y).Nl()
            | "W".DuvoLabel(30).Edit_01(ref parts.Size.X).Nl()
            | "H".DuvoLabel(30).Edit_01(ref parts.Size.Y).Nl(),
        static parts => Rect.Around(parts.Centre, parts.Size));

    /// <summary>The room at the four sides.</summary>
    public static ChangesToken Edit(ref Insets val) => EditSides(ref val, static (TextLabel label, ref int side) => label.Edit(ref side));

    /// <summary>
    /// The lambda captures min and max, so it cannot be static; the same limits hold for all four
    /// sides.
    /// </summary>
    public static ChangesToken Edit(ref Insets val, int min, int max) =>
        EditSides(ref val, (TextLabel label, ref int side) => label.Edit(ref side, min, max));

    /// <summary>
    /// The cast to int drops any fraction. The operator | evaluates both operands, so all four
    /// lines are drawn even after one reports a change. The tuple's order differs from the
    /// constructor's: left 1, right 2, top 3, bottom 4 become new Insets(1, 3, 2, 4).
    /// </summary>
    private static ChangesToken EditSides(ref Insets val, SideEditor edit) => EditParts(
        ref val,
        static room => ((int)room.Left, (int)room.Right, (int)room.Top, (int)room.Bottom),
        (ref (int Left, int Right, int Top, int Bottom) sides) =>
            edit("Left".DuvoLabel(70), ref sides.Left).Nl()
            | edit("Right".DuvoLabel(70), ref sides.Right).Nl()
            | edit("Top".DuvoLabel(70), ref sides.Top).Nl()
            | edit("Bottom".DuvoLabel(70), ref sides.Bottom).Nl(),
        static sides => new Insets(sides.Left, sides.Top, sides.Right, sides.Bottom));
}
