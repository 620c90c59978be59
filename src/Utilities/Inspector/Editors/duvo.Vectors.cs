/*
 * Draws editors for vectors, pairs of whole numbers and rotations by passing each component by ref
 * to a scalar editor and joining the returned tokens with |. The overloads that take a label write
 * it first and then edit the components. Values change in place, so the caller's variable is
 * already updated when the token comes back. A rotation goes through EditParts, which gets the
 * conversions to and from Euler angles and a Vector3 editor to use between them.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int VectorLabelWidth = 15;

    /// <summary>
    /// The single | evaluates both sides, so Y and Z are drawn even when X has just changed. A
    /// short-circuiting operator would drop the later fields in that case.
    /// </summary>
    public static ChangesToken Edit(ref Vector3 val) =>
        "X".DuvoLabel(VectorLabelWidth).Edit(ref val.X)
        | "Y".DuvoLabel(VectorLabelWidth).Edit(ref val.Y)
        | "Z".DuvoLabel(VectorLabelWidth).Edit(ref val.Z);

    public static ChangesToken Edit(this TextLabel label, ref Vector3 val)
    {
        label.Write(LabelFraction).Nl();
        return Edit(ref val);
    }

    public static ChangesToken Edit(ref Vector4 val) =>
        "X".DuvoLabel(VectorLabelWidth).Edit(ref val.X)
        | "Y".DuvoLabel(VectorLabelWidth).Edit(ref val.Y)
        | "Z".DuvoLabel(VectorLabelWidth).Edit(ref val.Z)
        | "W".DuvoLabel(VectorLabelWidth).Edit(ref val.W);

    public static ChangesToken Edit(this TextLabel label, ref Vector4 val)
    {
        label.Write(LabelFraction);
        // These fields have no letters beside them, so only their order tells X, Y, Z and W apart.
        return Edit(ref val.X) | Edit(ref val.Y) | Edit(ref val.Z) | Edit(ref val.W);
    }

    public static ChangesToken Edit(this TextLabel label, ref Vector2 val)
    {
        label.Write(LabelFraction);
        return Edit(ref val.X) | Edit(ref val.Y);
    }

    /// <summary>Two sliders.</summary>
    public static ChangesToken Edit(ref Vector2 val, float min, float max) =>
        "X".DuvoLabel(10).Edit(ref val.X, min, max) | "Y".DuvoLabel(10).Edit(ref val.Y, min, max);

    /// <summary>
    /// The heading is built before the sliders run, so during a change it still shows the values
    /// from before it, rounded to two decimals.
    /// </summary>
    public static ChangesToken Edit(this TextLabel label, ref Vector2 val, float min, float max)
    {
        $"{label} [X: {ToNumberText(val.X.RoundTo(2))} Y: {ToNumberText(val.Y.RoundTo(2))}]".DuvoLabel().Nl();
        return Edit(ref val, min, max);
    }

    public static ChangesToken Edit_01(ref Vector2 val) =>
        "X".DuvoLabel(10).Edit_01(ref val.X).Nl() | "Y".DuvoLabel(10).Edit_01(ref val.Y).Nl();

    public static ChangesToken Edit_01(this TextLabel label, ref Vector2 val)
    {
        label.Write(LabelFraction).Nl();
        return Edit_01(ref val);
    }

    /// <summary>Two whole numbers.</summary>
    public static ChangesToken Edit(ref (int X, int Y) val) => "X".DuvoLabel(35).Edit(ref val.X) | "Y".DuvoLabel(35).Edit(ref val.Y);

    public static ChangesToken Edit(this TextLabel label, ref (int X, int Y) val)
    {
        label.Write(LabelFraction);
        return Edit(ref val);
    }

    /// <summary>The angles about the three axes, in degrees.</summary>
    public static ChangesToken Edit(ref Quaternion qt) =>
        EditParts(ref qt, TwMath.ToEulerAngles, static (ref Vector3 angles) => Edit(ref angles), TwMath.FromEulerAngles);

    /// <summary>
    /// The lambda captures label, so it can't be static like the one in the overload above.
    /// </summary>
    public static ChangesToken Edit(this TextLabel label, ref Quaternion qt) =>
        EditParts(ref qt, TwMath.ToEulerAngles, (ref Vector3 angles) => label.Edit(ref angles), TwMath.FromEulerAngles);
}
