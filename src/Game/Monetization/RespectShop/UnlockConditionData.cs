namespace Game.Monetization.RespectShop;

/// <summary>One of the conditions for buying an item, as shown to the player.</summary>
public sealed record UnlockConditionData(string Task, bool IsCompleted);
