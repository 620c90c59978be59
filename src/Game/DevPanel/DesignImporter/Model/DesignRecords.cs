/*
 * Holds the parts of a node as DesignJson reads them: its place, paints, effects, text style and
 * export settings. Names are matched in camel case, so FontSize is read from "fontSize", and
 * renaming a property leaves it unfilled without an error. A value that is missing or null in the
 * reply keeps its default: null, zero or false. A few methods turn records into engine types
 * without checking them.
 */
using Newtonsoft.Json;

namespace DesignImporter.Editor;

/// <summary>A node's place on the design's canvas, whose y axis points down.</summary>
public sealed class AbsoluteBoundingBox
{
    public float X { get; set; }

    public float Y { get; set; }

    public float Width { get; set; }

    public float Height { get; set; }

    /// <summary>
    /// Y is passed on as it stands and grows downwards: a node at Y 300 lies below one at Y 100.
    /// </summary>
    public Vector2 GetPosition() => new(X, Y);

    public Vector2 GetSize() => new(Width, Height);
}

/// <summary>Which edges of its parent a node follows.</summary>
public sealed class Constraints
{
    /// <summary>
    /// Kept as text, so an unknown name arrives unchanged, whereas an unknown enum name reads as
    /// the first value.
    /// </summary>
    public string? Vertical { get; set; }

    public string? Horizontal { get; set; }
}

/// <summary>What a shape or an outline is painted with.</summary>
public sealed partial class Fill
{
    public string? BlendMode { get; set; }

    public bool Visible { get; set; }

    public string? Type { get; set; }

    public Color? Color { get; set; }

    public string? ImageRef { get; set; }

    public Vector[]? GradientHandlePositions { get; set; }

    public GradientStops[]? GradientStops { get; set; }
}

public sealed class Color
{
    public float R { get; set; }

    public float G { get; set; }

    public float B { get; set; }

    public float A { get; set; }

    /// <summary>
    /// The engine's type needs its namespace, because Color alone means this class here. The parts
    /// are not rescaled.
    /// </summary>
    public Engine.Maths.Color ToColor() => new(R, G, B, A);
}

public sealed class Vector
{
    public float X { get; set; }

    public float Y { get; set; }

    public Vector2 ToVector2() => new(X, Y);
}

public sealed class GradientStops
{
    public Color? Color { get; set; }

    public float Position { get; set; }
}

/// <summary>Guides for the designer.</summary>
public sealed class Grid
{
    public string? Pattern { get; set; }

    public float SectionSize { get; set; }

    public bool Visible { get; set; }

    public Color? Color { get; set; }

    public string? Alignment { get; set; }

    public float GutterSize { get; set; }

    public float Offset { get; set; }

    public int Count { get; set; }
}

public sealed class Effect
{
    public string? Type { get; set; }

    public bool Visible { get; set; }

    public Color? Color { get; set; }

    public string? BlendMode { get; set; }

    public Vector? Offset { get; set; }

    public float Radius { get; set; }
}

/// <summary>How a text looks.</summary>
public sealed class Style
{
    [Unused]
    public string? FontFamily { get; set; }

    [Unused]
    public string? FontPostScriptName { get; set; }

    [Unused]
    public float FontWeight { get; set; }

    /// <summary>
    /// Has no [Unused] mark, so a text that is no number makes DesignJson.Read fail for the whole
    /// reply.
    /// </summary>
    public float FontSize { get; set; }

    public string? TextAlignHorizontal { get; set; }

    public string? TextAlignVertical { get; set; }

    [Unused]
    public float LetterSpacing { get; set; }

    [Unused]
    public float LineHeightPx { get; set; }

    [Unused]
    public float LineHeightPercent { get; set; }

    [Unused]
    public string? LineHeightUnit { get; set; }

    public string? TextCase { get; set; }

    public string? TextDecoration { get; set; }
}

/// <summary>A file type in which designers export a node.</summary>
public sealed class ExportSetting
{
    /// <summary>
    /// With a single value, an unknown name also reads as SCALE, through KnownNameConverter.
    /// </summary>
    public enum ConstraintType { SCALE }

    public string? Suffix { get; set; }

    public string? Format { get; set; }

    /// <summary>
    /// Without this name the serializer would look for "size" and leave the property null.
    /// </summary>
    [JsonProperty("constraint")]
    public Constraint? Size { get; set; }

    public sealed class Constraint
    {
        public ConstraintType Type { get; set; }

        public float Value { get; set; }
    }
}
