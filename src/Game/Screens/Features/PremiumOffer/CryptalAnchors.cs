namespace Game.Screens.Features.PremiumOffer;

/// <summary>Positions for the pill of crystals on an offer's picture. The offer's <see cref="AnchorType"/> selects one.</summary>
public sealed class CryptalAnchors : Component
{
    public void SetParent(GameObject pill, AnchorType anchor)
    {
        if (anchor != AnchorType.none) pill.SetParent(GameObject.Children[anchor - AnchorType.first]);
        pill.Scale = Vector2.One;
        pill.Position = Vector2.Zero;
    }

    protected override GameObject Layout() => new("Anchors")
    {
        Children = [Anchor(0.25f, 0.85f), Anchor(0.75f, 0.85f), Anchor(0.25f, 0.15f), Anchor(0.75f, 0.15f)],
    };

    private static GameObject Anchor(float x, float y) =>
        new("Anchor") { Place = Place.Fill with { AnchorMin = new(x - 0.5f, y), AnchorMax = new(x + 0.5f, y) } };
}
