using static Game.DevPanel.Cheats.OxaInspectorUtils;
using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Player;

public sealed partial class PlayerService : IOxaCheatPage, IDUVO
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        "Health".DuvoLabel().Enter_Inspect(HealthStat).Nl();
        "Happiness".DuvoLabel().Enter_Inspect(HappinessStat).Nl();
        if (Sections.IsAnyEntered) return;

        if ("Reset stats".DuvoLabel("Health and happiness fall to their lowest").Click().Nl())
        {
            HealthStat.Value = 0;
            HappinessStat.Value = 0;
        }

        ((IOxaCheatPage)this).InspectCheats();
        $"Health Rate in ticks: {HealthDecline()}".DuvoLabel().Nl();
        $"Happiness Rate in ticks: {GetHappinessDeclineRate(LevelOfRespect)}".DuvoLabel().Nl();
        $"Health Boost: {Boosters.BoostValue(BoosterType.Health)}".DuvoLabel().Nl();
        $"Happiness Boost: {Boosters.BoostValue(BoosterType.Happiness)}".DuvoLabel().Nl();
        $"Jobs Health Rate: {JobHealthDecline}".DuvoLabel().Nl();
        if ($"Version {_version.Value}".DuvoLabel("Redraw everything that shows the player").Click().Nl()) SetDirty();
    }

    void IOxaCheatPage.InspectCheats()
    {
        InspectRespect();
        InspectLevel();
        Knowledge.Inspect("Knowledge");
        if ("+100".DuvoLabel().Click().Nl()) AddKnowledge(100);
    }

    // Fields also report a change when another control of the page was used, hence the comparisons.
    private void InspectRespect()
    {
        var respect = Respect.Value;
        "Respect".DuvoLabel(LabelWidth).Edit(ref respect, FieldWidth).Nl();
        respect = AtLeastZero(respect);
        if (respect == Respect.Value) return;

        Respect.Value = respect;
        RequestLevelUpIfEarned();
        SetDirty();
    }

    private void InspectLevel()
    {
        var level = _level.Value;
        "Level".DuvoLabel(LabelWidth).Edit(ref level, FieldWidth).Nl();
        level = Math.Clamp(level, 1, Math.Max(1, LevelsData.MaxLevel));
        if (level == _level.Value) return;

        ChangeLevel(level);
        SetDirty();
    }
}
