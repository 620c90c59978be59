using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.RespectShop;

public sealed partial class ShopService : IDUVO
{
    void IDUVO.Inspect()
    {
        InspectKind("Clothes", RespectBoosterType.attire, _purchasedClothes);
        InspectKind("Cars", RespectBoosterType.ride, _purchasedRides);
        InspectKind("Houses", RespectBoosterType.realestate, _purchasedHouses);
    }

    private void InspectKind(string name, RespectBoosterType type, List<string> purchased)
    {
        if (!name.DuvoLabel().IsFoldout().Nl()) return;

        foreach (var item in Ladder(type))
        {
            var isBought = purchased.Contains(item.ID);
            var isChanged = isBought ? PageIcon.Delete.Click($"Take {item.ID} away") : PageIcon.Add.Click($"Give {item.ID}");
            item.ID.DuvoLabel().Nl();
            if (!isChanged) continue;

            if (isBought) purchased.Remove(item.ID);
            else purchased.Add(item.ID);
            _version.Value++;
        }
    }
}
