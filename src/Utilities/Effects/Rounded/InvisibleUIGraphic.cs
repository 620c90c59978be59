namespace Tarnwick.SpecialEffects;

/// <summary>A graphic that draws nothing but catches the pointer.</summary>
public sealed partial class InvisibleUIGraphic : Graphic
{
    public InvisibleUIGraphic() => CatchesPointer = true;

    protected override void Build(Mesh mesh, Rect rect) { }
}
