using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Achievements;

public abstract partial class AchievementStateBase : IDUVO, IGotReadOnlyName
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    string IGotReadOnlyName.GetReadOnlyName() => $"{GetType().Name}: {Prototype.GetNameForInspector()}";

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered) InspectState();
        var edited = Edit_Record(Prototype, nameof(Prototype.Rewards));
        if (edited != Prototype) Prototype = edited with { Rewards = RewardPrototype.Complete(edited.Rewards) };
    }

    private void InspectState()
    {
        var (progress, status) = (Progress, Status);
        "Progress".DuvoLabel(80).Edit(ref progress).Nl();
        "Status".DuvoLabel(80).Edit_Enum(ref status).Nl();
        if (progress != Progress) SetProgress(Math.Max(0, progress));
        if (status != Status && status == AchievementStatus.Completed) Complete();
        else if (status != Status) Reset();

        $"Name: {GetName()}".DuvoLabel().Nl();
        $"Type {Prototype.Type}".DuvoLabel().Nl();
        $"Value {TableValue.Text(Prototype.Value)}".DuvoLabel().Nl();
    }
}
