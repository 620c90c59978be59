namespace Game.Monetization.RespectShop;

/// <summary>One line of what an item asks for before it can be bought.</summary>
public sealed record UnlockConditionData(string Task, bool IsCompleted);
