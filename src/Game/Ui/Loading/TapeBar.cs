/*
 * Shows progress by uncovering tape, not by stretching it. The strip keeps its full length inside
 * a mask, and the Progress setter moves the right edge of that mask together with the roll.
 * LoadingWindowView tweens the property.
 */
namespace Game.Ui.Loading;

/// <summary>A progress bar that looks like tape, with the roll of tape at its end.</summary>
internal sealed class TapeBar : Component
{
    private const float RollSize = 116;

    private readonly GameObject _unrolled = new("Unrolled") { Components = [new Mask()] };
    private readonly GameObject _roll = new("Roll") { Components = [new Image("icons/roll")] };

    public float Progress
    {
        get;
        set
        {
            // At 0.25 the mask ends a quarter of the way along the track and the roll is anchored
            // there. Values outside 0 to 1 are clamped.
            field = Mathf.Clamp01(value);
            _unrolled.Place = Place.Fill with { AnchorMax = new Vector2(field, 1) };
            _roll.Place = Place.Square(RollSize) with { AnchorMin = new Vector2(field, 0.5f), AnchorMax = new Vector2(field, 0.5f) };
        }
    }

    protected override GameObject Layout()
    {
        // The strip's 808 by 44 is the window's 820 by 56 less the inset of 6 on each side, so
        // these sizes must change together.
        _unrolled.AddChild(new Box(Palette.Tape)
        {
            Place = Place.Left(0, 808, 44),
            Components = [new Mask(Corners.Round)],
            Corners = Corners.Round,
            Children =
            [
                new Box(Palette.TapeLight.WithAlpha(0.9f)) { Place = Place.Top(8, 5) },
                new Box(Palette.TapeDark.WithAlpha(0.5f)) { Place = Place.Bottom(0, 8) },
            ],
        });
        // Only the setter places the mask and the roll, so it has to run even for zero.
        Progress = 0;
        return new Box(Palette.Ink.WithAlpha(0.72f), Corners.Round)
        {
            Children =
            [
                new Box(Palette.Divider, Corners.Round) { Outline = 3 },
                new("Track") { Place = Place.Inset(6), Children = [_unrolled, _roll] },
            ],
        };
    }
}
