/*
 * Documents the editing functions and names the types that Edit handles. Keywords serves two
 * purposes: the search reads the whole list, and Inspect_About prints it without its first two
 * words. The descriptions in functions are drawn by the base class.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class EditEntry : DocEntry
{
    /// <summary>
    /// An item with a single parameter spells out new Parameter, because a bare new(...) there
    /// would be matched to the params array itself.
    /// </summary>
    private readonly List<FunctionData> functions =
    [
        new("Edit", ReturnType.Changes, true,
            "Allows to edit value with a slider to interpolate between min & max value, inclusively.",
            new("ref int value", "A value to edit"),
            new("minInclusive", "A minimum value", Optional: true),
            new("maxInclusive", "A maximum value.", Optional: true)),
        new("EditDelayed", ReturnType.Changes, true,
            "Changes to this field aren't registered  until user presses Enter or unfocuses from the field. Useful for when you don't want "
            + "to react to change until it is finalized.",
            new("ref value", "A value to edit"),
            new("min", "A minimum value", Optional: true),
            new("max", "A maximum value.", Optional: true)),
        new("Toggle", ReturnType.Changes, true, "A field for boolean value type", new Parameter("ref value", "A value to edit")),
        new("Edit_Enum", ReturnType.Changes, true, "A field for enum value type", new Parameter("ref value", "A value to edit")),
        new("Edit_01", ReturnType.Changes, true, "Edit within range", new Parameter("ref value", "A value to edit")),
    ];

    /// <summary>
    /// "enum" and "bool" must stay in the first two places, as the text skips them by position. A
    /// further type belongs after them.
    /// </summary>
    protected override List<string> Keywords { get; } =
    [
        "enum", "bool", "double", "float", "long", "int", "string", nameof(Vector2), nameof(Vector3), nameof(Vector4), nameof(Quaternion),
        nameof(Color), "(byte R, byte G, byte B, byte A)", nameof(Rect),
    ];

    public override string GetReadOnlyName() => "Edit";

    protected override List<FunctionData> GetFunctions() => functions;

    /// <summary>
    /// Skip(2) leaves out the two kinds that have functions of their own, so the line begins "Edit
    /// handles double, float, long".
    /// </summary>
    protected override void Inspect_About() => string.Join(
        EnvironmentNl,
        $"Edit handles {string.Join(", ", Keywords.Skip(2))}.",
        "For bool use Toggle, for enum use Edit_Enum.",
        "For Lists, Arrays and Dictionaries see the Collections entry.").DuvoLabel().WriteHint();
}
