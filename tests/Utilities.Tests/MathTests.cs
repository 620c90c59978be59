/*
 * Checks numeric helpers with small cases worked out by hand: percentages, curves, geometry,
 * colour channels, index clamping and seeded random numbers. The tests share no state of their
 * own. Most compare a returned value, while some also check what a ref or out argument holds
 * afterwards or, for the generator, its state.
 */
namespace Utilities.Tests;

public sealed class MathTests : WorldTest
{
    /// <summary>
    /// The last entry takes what is left of 100: three equal weights give 33, 33 and 34. A weight
    /// of 1 beside 1000 has a share of 0.0999 percent, which is below a threshold of 1 and becomes
    /// 0, but above 0.05 and is raised to 1.
    /// </summary>
    [Theory]
    [InlineData(new double[] { 1, 1, 1 }, 1, new[] { 33, 33, 34 })]
    [InlineData(new double[] { 0, 0 }, 1, new[] { 1, 99 })]
    [InlineData(new double[] { 1000, 1 }, 1, new[] { 99, 1 })]
    [InlineData(new double[] { 1, 1000 }, 1, new[] { 0, 100 })]
    [InlineData(new double[] { 1, 1000 }, 0.05, new[] { 1, 99 })]
    [InlineData(new double[0], 1, new int[0])]
    public void Percentages_add_up(double[] weights, double threshold, int[] expected) =>
        Assert.Equal(expected, weights.NormalizeToPercentage(weight => weight, threshold));

    [Fact]
    public void Equal_portions_of_a_curve_are_equal_distances()
    {
        // Pulling the start 90 along the line makes the plain curve parameter uneven in distance,
        // so 25 at a portion of 0.25 shows that portions are measured by length.
        var curve = new BezierCurve { StartVector = new Vector3(90, 0, 0) };
        var end = new Vector3(100, 0, 0);
        Assert.Equal(25, curve.GetPoint(0.25f, Vector3.Zero, end).X, 0.1);
        Assert.Equal(end, curve.GetPoint(1, Vector3.Zero, end));
        Assert.Equal(120, curve.CalculateLength(new Vector3(-10, 0, 0), new Vector3(110, 0, 0)), 0.1);
    }

    [Fact]
    public void Distances_angles_and_intersections_are_measured()
    {
        Assert.Equal(270, new Vector2(-1, 0).Angle(), 0.001);
        // Keeps the part above the next lower whole number: -0.25 - (-1) = 0.75, not 0.25.
        Assert.Equal(new Vector2(0.75f, 0.5f), new Vector2(-0.25f, 1.5f).To01Space());
        // Halves go to the even neighbour: 2.5 to 2, 3.5 to 4 and -2.5 to -2.
        Assert.Equal(new Vector3(2, 4, -2), new Vector3(2.5f, 3.5f, -2.5f).RoundDiv(1));
        Assert.Equal(new Vector3(1, 1, 0), TwMath.GetClosestPointOnALine(Vector3.Zero, new Vector3(2, 2, 0), new Vector3(2, 0, 0)));
        Assert.Equal(3, TwMath.DistanceFromPointToALine(new Vector3(1, 3, 0), Vector3.Zero, new Vector3(5, 0, 0)), 0.001);
        // Both ends coincide, so there is no direction to project on and the distance to that
        // point is returned.
        Assert.Equal(3, TwMath.DistanceFromPointToALine(new Vector3(0, 3, 0), Vector3.Zero, Vector3.Zero));
        Assert.Equal(0,
            TwMath.AngleBetween(TwMath.RotationAroundZ(45), new[] { Quaternion.Identity, TwMath.RotationAroundZ(90) }.Avarage()));

        var (left, right) = (Vector3.Zero, new Vector3(10, 0, 0));
        // Sides of 2 and 3 cannot span 10, so the height is that for a base of 4.9, just under
        // their sum.
        Assert.Equal(TwMath.HeronHforBase(4.9f, 2, 3), TwMath.HeronHforBase(10, 2, 3));
        Assert.Equal([true, false], new[] { 5f, 11 }.Select(x => TwMath.IsPointOnLine(left, right, new Vector3(x, 0.1f, 0), 0.1f)));
        // On the line, both distances add up to its length: 5 + 5 = 10, while 5 + 7 exceeds it by
        // 2.
        Assert.Equal([true, false], new[] { 5f, 7 }.Select(toEnd => TwMath.IsPointOnLine(5, toEnd, 10, 0.1f)));

        var normal = TwMath.GetNormalOfTheTriangle(left, right, new Vector3(0, 5, 0));
        Assert.True(TwMath.LinePlaneIntersection(out var hit, new Vector3(1, 2, 9), -Vector3.UnitZ, normal, right));
        Assert.Equal(new Vector3(1, 2, 0), hit);
        // This line runs parallel to the plane and never meets it.
        Assert.False(TwMath.LinePlaneIntersection(out _, new Vector3(1, 2, 9), Vector3.UnitX, normal, right));
    }

    /// <summary>
    /// Only the channels in the mask are copied onto the clear colour, so RGB leaves the alpha at
    /// 00. Masks of several channels give A as their single channel.
    /// </summary>
    [Theory]
    [InlineData(ColorMask.G, "Green", ColorChanel.G, "#00FF0000")]
    [InlineData(ColorMask.Color, "RGB", ColorChanel.A, "#FFFFFF00")]
    [InlineData(ColorMask.R | ColorMask.G, "Unknown channel", ColorChanel.A, "#FFFF0000")]
    public void Channels_are_named_and_copied(ColorMask mask, string name, ColorChanel channel, string copied)
    {
        Assert.Equal((name, channel), (mask.ToText(), mask.ToColorChannel()));
        var color = Color.Clear;
        mask.SetValuesOn(ref color, Color.White);
        Assert.Equal(copied, $"{color}");
        channel.SetValueOn(ref color, 0.2f);
        Assert.Equal(0.2f, channel.GetValueFrom(color));
    }

    [Fact]
    public void An_index_is_kept_inside_its_list()
    {
        var index = 9;
        // An empty list has no valid index, so the result is false and the index stays as it was.
        Assert.False(new List<int>().ClampIndexToCount(ref index));
        Assert.Equal(9, index);
        Assert.True(new List<int> { 1, 2, 3 }.ClampIndexToCount(ref index));
        Assert.Equal(2, index);
    }

    [Fact]
    public void A_seeded_scope_repeats_its_numbers_and_restores_the_generator()
    {
        var before = Rng.State;
        Assert.Equal(Draw(), Draw());
        // Both draws happened in seeded scopes, so disposing them must have put the earlier state
        // back.
        Assert.Equal(before, Rng.State);

        static float Draw()
        {
            using (TwMath.RandomBySeedDisposable(42)) return Rng.Value;
        }
    }
}
