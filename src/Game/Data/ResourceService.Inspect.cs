using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Game.Data;

public sealed partial class ResourceService : IDUVO, ISearchable
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    private IDUVO[] ShownTables => field ??=
    [
        TutorialPrototype, IapProductPrototype, QuestPrototype, JobsPrototype, RespectBoostersPrototype, SkillsPrototype,
        GeneralSettingsPrototype, LevelsPrototype, BoosterPrototype, PremiumBoosterPrototype, OfferPrototype, CohortPrototype,
        TutorialQuestPrototype, IsActiveInShopPrototype, IAPOfferPrototype, CoinProductPrototype, DronePrototype, InvestGoalPrototype,
        StorePrices, CrossPromoSprites,
    ];

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        foreach (var table in ShownTables)
        {
            // Its rows are of the same type as the other goals.
            if (table == InvestGoalPrototype) nameof(InvestGoalPrototype).DuvoLabel().Enter_Inspect(table).Nl();
            else table.Enter_Inspect().Nl();
        }

        "Localizations".DuvoLabel().Enter_Inspect(Localization as IDUVO).Nl();
    }

    IEnumerator ISearchable.SearchKeywordsEnumerator()
    {
        yield return "Prototypes";
        yield return "Settings";
    }
}
