using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Career;

public sealed partial class SkillState : IDUVO, IGotReadOnlyName
{
    private const float MaxMultiplier = 1e6f;

    string IGotReadOnlyName.GetReadOnlyName() => $"{ID}: level {Level}";

    void IDUVO.Inspect()
    {
        var (level, multiplier) = (Level, Multiplier);
        "Level".DuvoLabel(80).Edit(ref level).Nl();
        "Multiplier".DuvoLabel(80).Edit(ref multiplier).Nl();
        Level = Math.Max(0, level);
        Multiplier = Math.Clamp(multiplier, 0, MaxMultiplier);
    }
}
