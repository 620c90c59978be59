namespace Game.Screens.Main.Career;

public sealed partial class CareerCellView
{
    public override void Inspect()
    {
        $"Height: {GameObject.Height:0}, Target: {TargetHeightInPixels:0}".DuvoLabel().Nl();
        $"Skills Count: {_skills.Count}".DuvoLabel().Nl();
        if ("Rebuild Layout".DuvoLabel().Click().Nl()) GameObject.LayOutNow();
        base.Inspect();
    }
}
