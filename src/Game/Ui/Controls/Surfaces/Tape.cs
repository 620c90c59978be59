namespace Game.Ui.Controls.Surfaces;

/// <summary>A strip of tape that fills its place.</summary>
/// <param name="degrees">The rotation, counter-clockwise.</param>
public sealed class Tape(float degrees = 0) : Graphic
{
    protected override void Build(Mesh mesh, Rect rect) => mesh.AddTape(rect.Centre, rect.Size, degrees);
}
