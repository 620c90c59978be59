using static Game.DevPanel.Cheats.OxaInspectorUtils;

namespace Game.Economy.Player;

public sealed partial class PlayerService : IOxaCheatPage
{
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
