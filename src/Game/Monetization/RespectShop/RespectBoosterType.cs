namespace Game.Monetization.RespectShop;

/// <summary>The three ladders of the respect shop; <see cref="none"/> only means that no tab is chosen.</summary>
public enum RespectBoosterType
{
    realestate = 0,
    ride = 1,
    attire = 2,
    none = 3,
}
