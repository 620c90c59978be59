using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Player.Stats;

public sealed partial class PlayerStat : IDUVO
{
    private const int LabelWidth = 90;

    private EnterExitContext Sections => field ??= new EnterExitContext();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        "Cohort".DuvoLabel().Enter_Inspect(cohort).Nl();
        if (Sections.IsAnyEntered) return;

        $"{type}".DuvoLabel().Nl();
        var (value, fraction, min) = (Value, Fraction, MinFraction);
        "Value".DuvoLabel(LabelWidth).Edit(ref value).Nl();
        $"Min: {MinValue:0.##} Max: {GetMaxValue():0.##}".DuvoLabel().Nl();
        "Fraction".DuvoLabel(LabelWidth).Edit_01(ref fraction).Nl();
        "Min".DuvoLabel(LabelWidth).Edit_01(ref min).Nl();
        if (value != Value) Value = value;
        else if (fraction != Fraction) Fraction = fraction;
        else if (min != MinFraction) MinFraction = min;
    }
}
