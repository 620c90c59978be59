namespace Game.Screens.Main.Career;

public sealed partial class CareerCellView
{
    private const int MostSkills = 10;

    public override void Inspect()
    {
        $"Height: {GameObject.Height:0}, Target: {TargetHeightInPixels:0}".DuvoLabel().Nl();
        var count = _skills.Count;
        if ("Skills Count".DuvoLabel().Edit(ref count, 0, MostSkills).Nl()) _skills.SetInstancesCount(count);
        if ("Rebuild Layout".DuvoLabel().Click().Nl()) GameObject.LayOutNow();
        base.Inspect();
    }
}
