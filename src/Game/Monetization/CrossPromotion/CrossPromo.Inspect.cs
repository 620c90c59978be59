using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.CrossPromotion;

public static partial class CrossPromo
{
    private static void InspectRows(string name, IEnumerable<IDUVO_ListInspect> rows)
    {
        var shown = rows.ToList();
        (shown.Count == 0 ? $"{name}: None" : name).DuvoLabel().Nl();
        foreach (var row in shown) row.InspectInList_Nested().Nl();
    }

    public sealed partial record ConditionPrototypeBase : IGotReadOnlyName
    {
        string IGotReadOnlyName.GetReadOnlyName() => $"{Type} : {Value}";
    }

    public sealed partial record StaticData : IDUVO
    {
        private CollectionInspectorMeta SuppliersMeta => field ??= CollectionInspectorMeta.Fixed("Suppliers");
        private CollectionInspectorMeta ReceiversMeta => field ??= CollectionInspectorMeta.Fixed("Receivers");

        void IDUVO.Inspect()
        {
            if (!ReceiversMeta.IsAnyEntered) SuppliersMeta.Edit_List(Suppliers).Nl();
            if (!SuppliersMeta.IsAnyEntered) ReceiversMeta.Edit_List(Receivers).Nl();
        }
    }

    public static partial class Supplier
    {
        public sealed partial record Prototype : IGotReadOnlyName
        {
            string IGotReadOnlyName.GetReadOnlyName() => Id;
        }

        public sealed partial class DynamicInfo : IGotReadOnlyName
        {
            string IGotReadOnlyName.GetReadOnlyName() => Prototype.Id;
        }

        public sealed partial class DynamicData : IDUVO
        {
            void IDUVO.Inspect()
            {
                "Available Suppliers".DuvoLabel().Nl();
                if (Infos.Count == 0)
                {
                    "None".DuvoLabel().WriteHint();
                    return;
                }

                foreach (var info in Infos)
                {
                    IconOf(info.Status).Draw(info.Status.ToString(), defaultButtonSize);
                    info.GetNameForInspector().DuvoLabel().Nl();
                    InspectRows("Conditions", info.Conditions);
                    InspectRows("Rewards", info.Rewards.Select(reward => reward.Condition));
                }

                var current = ActiveSupplier;
                if ("Current".DuvoLabel().Select(ref current, Infos).Nl() && current is not null) MakeAvailable(current);
                if (ActiveSupplier is not { } active) return;

                $"Active Supplier: {active.GetNameForInspector()}, {active.Status}".DuvoLabel().Nl();
                if ("Prepare Reward".DuvoLabel().Click().Nl()) OnActivate(Clock.Now);
            }

            private static PageIcon IconOf(Status status) => status switch
            {
                Status.Available => PageIcon.Active,
                Status.RewardPending => PageIcon.Wait,
                Status.Completed => PageIcon.Done,
                _ => PageIcon.InActive,
            };
        }
    }

    public static partial class Receiver
    {
        public sealed partial record Prototype : IGotReadOnlyName
        {
            string IGotReadOnlyName.GetReadOnlyName() => Id;
        }

        public sealed partial class DynamicData : IDUVO
        {
            void IDUVO.Inspect()
            {
                InspectRows("Consitions", Conditions);
                var rewards = string.Join(", ", Rewards.Select(static reward => reward.GetNameForInspector()));
                $"Rewards: {(rewards == "" ? "None" : rewards)}".DuvoLabel().Nl();
                var status = Status;
                if ("Status".DuvoLabel().Edit_Enum(ref status).Nl()) Status = status;
                $"Prototype: {DeepLinkId ?? "None"}".DuvoLabel().Nl();
            }
        }
    }
}
