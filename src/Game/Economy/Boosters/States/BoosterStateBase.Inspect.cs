using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Boosters.States;

public partial class BoosterStateBase : IDUVO, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"{GetType().ToDuvoStringType()} (Id: {Id}) = {Value} Source: {Source}";

    void IDUVO.Inspect()
    {
        var value = Value;
        "Value".DuvoLabel(60).Edit(ref value).Nl();
        var turnsAmountNegative = value < 0 && Value >= 0;
        if (value != Value && !turnsAmountNegative) Value = value;
        if (this is TimerBoosterState timed) $"Ends: {new DateTime(Math.Max(0, timed.EndTime))}".DuvoLabel().Nl();
    }
}
