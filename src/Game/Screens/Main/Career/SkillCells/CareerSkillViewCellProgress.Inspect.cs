namespace Game.Screens.Main.Career.SkillCells;

public sealed partial class CareerSkillViewCellProgress
{
    public override void Inspect()
    {
        if ("Check Button State".DuvoLabel().Click().Nl()) SetLateUpdateDirty();
        if ("Start animation".DuvoLabel().Click()) StartAdButton(after: AdDelaySeconds);
        if ("Reset animation".DuvoLabel().Click().Nl()) StartAdButton(after: 0);
        $"Animation state: {_secondsTooDear:0.0} s without money".DuvoLabel().Nl();
    }

    private void StartAdButton(float after)
    {
        _canAfford = false;
        _secondsTooDear = after;
        ShowAdButton(share: 0);
    }
}
