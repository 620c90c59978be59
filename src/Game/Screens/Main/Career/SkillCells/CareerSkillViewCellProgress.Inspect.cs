namespace Game.Screens.Main.Career.SkillCells;

public sealed partial class CareerSkillViewCellProgress
{
    public override void Inspect()
    {
        if ("Check Button State".DuvoLabel().Click().Nl()) SetLateUpdateDirty();
        if ("Start animation".DuvoLabel().Click()) StartAdButton();
        if ("Reset animation".DuvoLabel().Click().Nl())
        {
            HideAdButton();
            SetLateUpdateDirty();
        }

        $"Animation state: {_secondsTooDear:0.0} s without money".DuvoLabel().Nl();
    }

    private void StartAdButton()
    {
        _canAfford = false;
        _secondsTooDear = AdDelaySeconds;
        _adButton.Active = true;
    }
}
