namespace Game.Ui.Controls.Bars;

/// <summary>A progress bar. Its children are drawn on top of it.</summary>
public partial class Bar(Gradient? fill = null, float height = Bar.Normal) : Graphic, ILayoutContent
{
    public const float Thin = 26;
    public const float Normal = 44;
    public const float Thick = 56;

    private const float Inset = 5;

    private Tween? _moving;

    public Gradient Fill { get; set => Change(ref field, value); } = fill ?? Fills.Running;

    /// <summary>The filled part, from 0 to 1.</summary>
    public float Share { get; set => Change(ref field, Mathf.Clamp01(value)); }

    /// <summary>A second, paler fill up to this share, for progress that is expected.</summary>
    public float Preview { get; set => Change(ref field, Mathf.Clamp01(value)); }

    public int Segments { get; set => Change(ref field, value); } = 1;

    /// <summary>The text in the middle of the bar, created on first access.</summary>
    public Label ProgressText => field ??= GameObject.AddChild(
        new Label(Style.Fat(20 + height * 0.2f).OneLine.Tabular) { Name = "Progress", Place = Place.Inset(left: 20, right: 20) });

    /// <summary>The end of the fill in the bar's local coordinates, for a child that moves with it.</summary>
    public Vector2 EndOfFill => new(Filled(GameObject.Rect.Shrink(Inset), Share).Right, GameObject.Rect.Centre.Y);

    float ILayoutContent.PreferredWidth => 0;

    float ILayoutContent.PreferredHeight(float width) => height;

    /// <summary>Animates the fill to <paramref name="share"/>. A running animation is cancelled.</summary>
    public void AnimateTo(float share, float seconds = 0.4f)
    {
        _moving?.Kill();
        if (seconds <= 0 || !IsRunning) Share = share;
        else if (Share != share) _moving = Tween.To(this, () => Share, value => Share = value, share, seconds).Eased(Ease.OutCubic);
    }

    protected override GameObject Layout() => new("Bar") { Place = Place.Sized(height: height) };

    protected override void Build(Mesh mesh, Rect rect)
    {
        mesh.AddBox(rect, Palette.Ink.WithAlpha(0.62f), Corners.Round);
        mesh.AddBox(rect, Palette.White.WithAlpha(0.1f), Corners.Round, outline: 3);
        var groove = rect.Shrink(Inset);
        var end = Preview < 1 ? 0 : groove.Height;
        var previewCorners = new Corners(groove.Height, end, end, groove.Height);
        if (Preview > Share) mesh.AddBox(Filled(groove, Preview), Palette.White.WithAlpha(0.16f), previewCorners);
        if (Share > 0) AddFill(mesh, Filled(groove, Share));
        for (var i = 1; i < Segments; i++)
            mesh.AddBox(groove with { X = groove.X + groove.Width * i / Segments - 2.5f, Width = 5 }, Palette.Ink.WithAlpha(0.75f), 0.5f);
    }

    private static Rect Filled(Rect groove, float share) => groove with { Width = Math.Max(groove.Height, groove.Width * share) };

    private void AddFill(Mesh mesh, Rect filled)
    {
        mesh.AddBox(filled, Fill, Corners.Round);
        mesh.AddBox(filled.Shrink(new Insets(8, 4, 8, filled.Height * 0.74f - 4)), Palette.White.WithAlpha(0.42f), 6);
    }
}
