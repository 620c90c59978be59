namespace Game.Economy.Premium;

/// <summary>The tabs of the premium shop.</summary>
public enum PremiumShopWindowViewTab
{
    Unselected = 0,
    Stuff = 1,
    Coins = 2,
    IAP = 3,
    Discount = 4,
}
