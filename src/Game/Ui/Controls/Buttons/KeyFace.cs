namespace Game.Ui.Controls.Buttons;

/// <summary>Draws a <see cref="KeyButton"/>: shadow, rim, lip (the visible front edge), face and gloss.</summary>
public sealed class KeyFace(float corner, float lip) : Graphic
{
    private const float LipWhenPressed = 4;
    private const float LighterWhenPointedAt = 0.06f;

    public KeyColors Colors { get; set => Change(ref field, value); }

    /// <summary>0 when released, 1 when pressed, and briefly below 0 while it springs back.</summary>
    public float Depth { get; set => Change(ref field, value); }

    public bool IsPointedAt { get; set => Change(ref field, value); }

    public bool HasShadow { get; set => Change(ref field, value); } = true;

    /// <summary>Draws only a face of this colour.</summary>
    public Gradient? FlatFill { get; set => Change(ref field, value); }

    /// <summary>How far the face has moved down.</summary>
    public float Drop => (lip - LipWhenPressed) * Depth;

    protected override void Build(Mesh mesh, Rect rect)
    {
        var raised = 1 - Mathf.Clamp01(Depth);
        var body = rect with { Height = rect.Height - Drop };
        var face = body.Shrink(new Insets(Bottom: lip - Drop));
        if (FlatFill is { } flat)
        {
            mesh.AddBox(face, flat, corner);
            return;
        }

        var shadow = Elevation.Button with { Color = Elevation.Button.Color * Color.White.WithAlpha(HasShadow ? raised : 0) };
        mesh.AddBox(body, Colors.Lip, corner, Elevation.Rim, shadow);
        mesh.AddBox(face, FaceFill(raised), corner);
        if (raised == 0) return;
        if (Colors.HasGloss) AddGloss(mesh, face, raised);
        else mesh.AddShine(face, corner, 0.3f * raised);
    }

    private Gradient FaceFill(float raised)
    {
        var lighter = IsPointedAt ? LighterWhenPointedAt : 0;
        var light = Color.Lerp(Colors.Light, Color.White, lighter);
        var plain = Color.Lerp(Colors.Base, Color.White, lighter);
        return new Gradient(
            Color.Lerp(Color.Lerp(plain, Colors.Lip, 0.42f), light, raised),
            Color.Lerp(Color.Lerp(plain, Colors.Lip, 0.12f), plain, raised),
            plain,
            float.Lerp(0.3f, 0.55f, raised));
    }

    private void AddGloss(Mesh mesh, Rect face, float strength)
    {
        var height = Math.Min(face.Height * 0.4f, 70);
        var fill = new Gradient(Color.White.WithAlpha(0.42f * strength), Color.White.WithAlpha(0.08f * strength));
        mesh.AddBox(new Rect(face.X + 8, face.Top - 7 - height, face.Width - 16, height), fill, Math.Max(6, corner - 8));
    }
}
