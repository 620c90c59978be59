using Game.Screens.Main.Characters;

namespace Game.Screens.Features.PhotoFeed;

/// <summary>A portrait as an instant photo, with a broad lower margin. If the face is hidden, the paper is lilac.</summary>
public sealed class Photograph(float margin = 12) : Component
{
    private const float LowerMargin = 27;

    private readonly Box _paper = new(Fills.Paper, 12) { Shadow = new(Palette.Ink.WithAlpha(0.35f), 7, 3) };
    private readonly PortraitView _portrait = new();

    /// <summary>Rotation in degrees, counter-clockwise.</summary>
    public float Tilt { set => GameObject.Rotation = value; }

    public void Fill(PortraitData portrait, ViewContext context, bool showFace = true)
    {
        _paper.Fill = showFace ? Fills.Paper : Fills.Undeveloped;
        _portrait.Fill(portrait, context, showFace);
    }

    protected override GameObject Layout() => new("Photograph")
    {
        Components = [_paper],
        Children =
        [
            new GameObject("Print")
            {
                Place = Place.Inset(margin, margin - 3, margin, LowerMargin - 3),
                Components = [new Mask(8)],
                Children = [new GameObject("Bleed") { Place = Place.Inset(-3), Children = [_portrait] }],
            },
        ],
    };
}
