namespace Game.Ui.Controls.Bars;

/// <summary>A ring along the inside of its place, filled clockwise from the top.</summary>
public class Ring(float width = 24) : Graphic
{
    private const float GapLength = 7;
    private const float TrackMargin = 3;

    public float Share { get; set => Change(ref field, Mathf.Clamp01(value)); }

    /// <summary>Segments are separated by gaps.</summary>
    public int Segments { get; set => Change(ref field, Math.Max(1, value)); } = 1;

    /// <summary>Null uses <see cref="Palette.Band"/>, which depends on <see cref="Share"/>.</summary>
    public Color? FillColor { get; set => Change(ref field, value); }

    /// <summary>The colour of the whole ring below the fill; <see cref="Color.Clear"/> for none.</summary>
    public Color Track { get; set => Change(ref field, value); } = Palette.Ink;

    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = (Math.Min(rect.Width, rect.Height) - width) / 2;
        if (radius <= 0) return;
        var gap = Segments > 1 ? float.RadiansToDegrees(GapLength / 2 / radius) : 0;
        var fillWidth = width > 4 * TrackMargin ? width - 2 * TrackMargin : width;
        for (var i = 0; i < Segments; i++)
        {
            var from = 360f * i / Segments + gap;
            var to = 360f * (i + 1) / Segments - gap;
            if (Track.A > 0) mesh.AddArc(rect.Centre, radius, width, from, to, Track);
            mesh.AddArc(rect.Centre, radius, fillWidth, from, Math.Min(to, 360 * Share), FillColor ?? Palette.Band(Share));
        }
    }
}
