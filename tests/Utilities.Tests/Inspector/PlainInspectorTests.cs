/*
 * Tests helpers that need no page: text widths, icon names, attention messages, wire shapes and
 * rotation angles. Each test calls the helper directly and compares what it returns. Only the
 * shape test works through a callback, set on SceneDraw.Listener, which collects the lines that
 * Gizmo emits.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

/// <summary>What the inspector knows without drawing anything.</summary>
public sealed class PlainInspectorTests : WorldTest
{
    /// <summary>
    /// The width does not simply follow the letter count: two capitals at size 10 give 30, but
    /// fifty digits give 400, or 8 each. Null gives 1, not 0.
    /// </summary>
    [Theory]
    [InlineData(null, -1, 1)]
    [InlineData("ab", -1, 30)]
    [InlineData("AB", 10, 30)]
    [InlineData("Abcdefgh", 10, 85)]
    [InlineData("12345678901234567890123456789012345678901234567890", 10, 400)]
    public void Widths_are_estimated_from_the_letters(string? text, int fontSize, int width)
    {
        PaintingGameViewUI = true;
        Assert.Equal(width, Utils.ApproximateLength(text, fontSize));
    }

    [Fact]
    public void Every_icon_has_a_picture_and_a_name()
    {
        Assert.DoesNotContain(Enum.GetValues<Icon>(), icon => !icon.TryGetTexture(out _) || icon.GetTranslations().Text == "");
        Assert.Equal(("Serch", null), (Icon.Search.GetText().Label, Icon.Search.GetText().ToolTip));
        Assert.Equal(("Exit", "What is this?", null), (Msg.Exit.GetText(), Msg.ToolTip.GetDescription(), Msg.Yes.GetDescription()));
        Assert.Equal("Blue", Path.GetFileName(ColorMask.B.GetIcon()?.Name));
    }

    [Fact]
    public void A_list_tells_of_its_first_problem()
    {
        // The first person has no problem and is passed over. The second ends the search, so the
        // null after it goes unmentioned, and the message joins problem, index and name.
        object?[] people = [new Person(null), new Person("hungry"), null];
        Assert.Equal(" hungry on 1:Ann", NeedsAttention(people));
        Assert.Equal(1, LastNeedAttentionIndex);
        Assert.Equal("0 element in team is NULL", NeedsAttention(new object?[1], "team"));
        Assert.Null(NeedsAttention(new object?[1], canBeNull: true));
        Assert.Equal(("list is Null", null), (NeedsAttention(null), NeedsAttention(null, canBeNull: true)));

        Assert.False(new Person("").TryGetAttentionMessage(out _));
        Assert.True(((Person?)null).TryGetAttentionMessage(out var message));
        Assert.Equal("Person is null", message);
    }

    [Fact]
    public void Shapes_are_told_to_whoever_listens()
    {
        // The 12 edges of a cube have 24 ends, which the set reduces to 8 corners because shared
        // ends are exactly equal.
        var corners = new HashSet<Vector3>();
        var rays = new List<float>();
        SceneDraw.Listener.Line = (from, to) =>
        {
            Assert.Equal(2, Vector3.Distance(from, to), 0.001f);
            corners.UnionWith([from, to]);
        };
        Gizmo.DrawWireCube(Vector3.Zero, new Vector3(2));
        Assert.Equal(8, corners.Count);

        // Replaces the listener above, whose demand for a length of 2 would fail on rays. A
        // direction of length 5 is drawn with length 1, and a zero direction gives 0 rather than
        // NaN.
        SceneDraw.Listener.Line = (from, to) => rays.Add(Vector3.Distance(from, to));
        Gizmo.Ray(Vector3.One, Vector3.Zero);
        Gizmo.Ray(Vector3.One, new Vector3(0, 0, 5));
        Assert.Equal([0, 1], rays);
    }

    /// <summary>
    /// Angles go to a quaternion and back. 270 must not return as -90, and at x = 90, where y and z
    /// turn about the same axis, the turn must come back as y with z at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 270, 0)]
    [InlineData(30, 45, 200)]
    [InlineData(90, 20, 0)]
    public void A_rotation_has_angles_from_0_to_360(float x, float y, float z)
    {
        var angles = TwMath.ToEulerAngles(TwMath.FromEulerAngles(new Vector3(x, y, z)));
        Assert.True(Vector3.Distance(new Vector3(x, y, z), angles) < 0.1f, $"{angles}");
    }

    private sealed class Person(string? problem) : INeedAttention, IGotReadOnlyName
    {
        public string GetReadOnlyName() => "Ann";

        public string? NeedAttention() => problem;
    }
}
