namespace Game.Monetization.Drones;

public sealed partial class DroneInfo : IDUVO, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"{Type} {RewardId}";

    void IDUVO.Inspect()
    {
        $"Active from {ActivateTime} to {EndTime}".DuvoLabel().Nl();
        if (IsTapGame()) $"Health: {Prototype!.Health}, value: {Prototype.Value}".DuvoLabel().Nl();
    }
}
