using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Premium;

public sealed partial class PremiumShopService : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("All".DuvoLabel("Own everything, without the rewards").Click())
        {
            foreach (var row in Rows.Data.Values.Where(row => !IsBought(row.ID))) Own(row);
        }

        if ("Clear".DuvoLabel("Own nothing").Click().Nl()) _boughtProducts.Clear();
        foreach (var row in Rows.Data.Values)
        {
            var isOwned = IsBought(row.ID);
            row.ID.DuvoLabel().ToggleIcon(ref isOwned).Nl();
            if (isOwned && !IsBought(row.ID)) Own(row);
            else if (!isOwned) _boughtProducts.Remove(row.ID);
        }
    }

    private void Own(PremiumBoosterPrototype row)
    {
        _boughtProducts.Add(row.ID);
        _bought.OnNext(row);
    }
}
