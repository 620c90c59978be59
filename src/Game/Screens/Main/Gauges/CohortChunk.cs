namespace Game.Screens.Main.Gauges;

/// <summary>
/// One band of a cohort bar with its multiplier. The current band's multiplier is shown by the marker instead; the others fade with
/// their distance from it.
/// </summary>
public sealed class CohortChunk : Component
{
    private const float PalerPerBand = 0.15f;
    private const float HalfGap = 2.5f;

    private readonly Box _color = new() { Place = Place.Inset(left: HalfGap, right: HalfGap) };
    private readonly Label _multiplier = new(Style.Tag.In(Palette.Ink)) { Name = "Multiplier" };

    public void Show(float efficiency, Color color, int distanceFromCurrent)
    {
        _color.Fill = new Gradient(Color.Lerp(color, Palette.White, 0.35f), color);
        _multiplier.Text = FormattableString.Invariant($"x{efficiency}");
        _multiplier.Active = distanceFromCurrent != 0;
        _multiplier.Alpha = Mathf.Clamp01(1 - PalerPerBand * (Math.Abs(distanceFromCurrent) - 1));
    }

    public void HideMultiplier() => _multiplier.Active = false;

    protected override GameObject Layout() => new("Band") { Children = [_color, _multiplier] };
}

/// <summary>Colours of the bands, by their distance from the band with the multiplier 1.</summary>
public static class CohortColors
{
    public static Color Get(int band, int neutralBand) => (band - neutralBand) switch
    {
        0 => Palette.Best,
        > 0 => Palette.Good,
        -1 => Palette.Warning,
        _ => Palette.Bad,
    };
}
