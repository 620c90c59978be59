/*
 * Draws a piece of ladder as up to two layers: the whole piece in the colours of the way ahead,
 * and over it the climbed part, which starts at rect.Y. Fill sets the amount for a state at once,
 * while PlayFill animates half of the piece.
 */
namespace Game.Screens.Main.Shop;

/// <summary>The section of the ladder below an item. <see cref="FillAmount"/> is the part of it that is drawn as reached.</summary>
public sealed class ShopCellProgressBar : Graphic
{
    private const float StepsPerPiece = 6;
    private const float RailWidth = 9;
    private const float FillSeconds = 1;

    public float FillAmount { get; set => Change(ref field, value); }

    public void Fill(ShopCellView.ShopItemState state) => FillAmount = state switch
    {
        ShopCellView.ShopItemState.Unavailable => 0,
        ShopCellView.ShopItemState.WillBeUnlocked => 0.5f,
        _ => 1,
    };

    /// <summary>Animates the upper half if the item became available, otherwise the lower half.</summary>
    public Tween PlayFill(bool becameUnlocked)
    {
        var from = becameUnlocked ? 0.5f : 0;
        FillAmount = from;
        // Half of the share is added, so the amount runs from 0.5 to 1 or from 0 to 0.5.
        return Tween.Run(this, FillSeconds, share => FillAmount = from + share / 2);
    }

    protected override void Build(Mesh mesh, Rect rect)
    {
        // A full ladder would cover this layer completely, so it is left out at 1.
        if (FillAmount < 1) AddLadder(mesh, rect, 1, KeyColors.LadderAhead);
        if (FillAmount > 0) AddLadder(mesh, rect, FillAmount, KeyColors.LadderClimbed);
    }

    private static void AddLadder(Mesh mesh, Rect rect, float share, KeyColors colors)
    {
        // Starting at 0.5 centres each step in its sixth of the height. With a share of 0.5 the
        // limit is 3, which gives the steps 0.5, 1.5 and 2.5. Subtracting 4 centres the quad,
        // which is 8 high.
        for (var step = 0.5f; step < StepsPerPiece * share; step++)
            mesh.AddQuad(rect with { Y = rect.Y + rect.Height * step / StepsPerPiece - 4, Height = 8 }, colors.Base);

        foreach (var x in (ReadOnlySpan<float>)[rect.Left, rect.Right - RailWidth])
        {
            var rail = new Rect(x, rect.Y, RailWidth, rect.Height * share);
            // The three quads overlap, so their order matters: the widest comes first and the
            // narrow highlight last.
            mesh.AddQuad(rail, colors.Lip);
            mesh.AddQuad(rail with { Width = 6.5f }, colors.Base);
            mesh.AddQuad(rail with { X = x + 1, Width = 2.5f }, colors.Light);
        }
    }
}
