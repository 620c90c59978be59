namespace Tarnwick.SpecialEffects;

/// <summary>Draws nothing but catches the pointer, for places that ask for a graphic.</summary>
public sealed class InvisibleUIGraphic : Graphic
{
    public InvisibleUIGraphic() => CatchesPointer = true;

    protected override void Build(Mesh mesh, Rect rect) { }
}
