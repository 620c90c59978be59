using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Rewards;

public partial record RewardPrototype : IDUVO_Copy, IDUVO_ListCopy, IGotReadOnlyName
{
    private const int KindWidth = 190;
    private const int ValueWidth = 120;

    string IGotReadOnlyName.GetReadOnlyName() => Describe();

    /// <summary>Gives rewards that were just added to a list a type and a value, without which they cannot be paid.</summary>
    internal static List<RewardPrototype> Complete(List<RewardPrototype> rewards) => rewards.TrueForAll(static reward => reward.Type != "")
        ? rewards
        : rewards.ConvertAll(static reward => reward.Type == "" ? new() { Type = nameof(MoneyReward), Value = 1 } : reward);

    object IDUVO_Copy.InspectCopy()
    {
        var test = World.Local<TestReward>();
        if ($"Instanciate {Type}".DuvoLabel("Only creates it; nothing is paid").Click().Nl()) test.Create(this);
        if (test.Prototype == this) test.Result.DuvoLabel().Nl();
        "Value".DuvoLabel(60).Write();
        var edited = EditValue();
        Nl();
        return edited;
    }

    object IDUVO_ListCopy.InspectCopyInList(ref int edited, int index)
    {
        var kinds = DiFactory<IReward>.GetAll().Keys.ToList();
        var kind = kinds.IndexOf(Type);
        Select_Index(ref kind, kinds, KindWidth);
        var changed = kind >= 0 && kinds[kind] != Type ? this with { Type = kinds[kind] } : EditValue();
        if (PageIcon.Enter.Click("Inspect")) edited = index;
        return changed;
    }

    private protected virtual string Describe() => $"{Type} = {TableValue.Text(Value)}";

    private RewardPrototype EditValue()
    {
        var text = TableValue.Text(Value);
        if (Type == nameof(RespectReward) && int.TryParse(text, out var amount))
        {
            var before = amount;
            Edit(ref amount, ValueWidth);
            return amount == before ? this : this with { Value = amount };
        }

        var value = text;
        Edit(ref value, ValueWidth);
        return value == text ? this : this with { Value = value };
    }

    /// <summary>The reward that was last created to see whether its type and value fit together. It is never paid.</summary>
    private sealed class TestReward
    {
        public RewardPrototype? Prototype { get; private set; }

        public string Result { get; private set; } = "";

        public void Create(RewardPrototype prototype)
        {
            Prototype = prototype;
            try
            {
                if (!DiFactory<IReward>.TryCreate(prototype.Type, out var reward)) throw new ArgumentException("There is no such type");
                reward.Initialize(prototype.Value);
                Result = reward.GetNameForInspector();
            }
            catch (Exception exception)
            {
                Result = exception.Message;
            }
        }
    }
}

public sealed partial record RewardWeightedPrototype
{
    private protected override string Describe() => $"{base.Describe()} Weight:{Weight}";
}
