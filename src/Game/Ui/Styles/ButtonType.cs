namespace Game.Ui.Styles;

/// <summary>What a button is for, which decides its colours.</summary>
public enum ButtonType
{
    /// <summary>Start, apply, confirm; also the safe answer to a question.</summary>
    Action = 0,

    /// <summary>Collects a reward, also in exchange for a video.</summary>
    CollectReward = 1,

    /// <summary>Opens an offer, or saves time in exchange for a video.</summary>
    Ad = 2,

    /// <summary>A price in coins or crystals.</summary>
    Purchase = 3,

    /// <summary>Looks disabled and shakes when tapped, but still runs its click action, which can explain what is missing.</summary>
    Disabled = 4,

    Discount = 5,

    /// <summary>A price in real money.</summary>
    PurchaseIAP = 6,

    Navigation = 7,

    /// <summary>Links, and actions that delete something.</summary>
    Quiet = 8,

    /// <summary>A whole card that can be pressed.</summary>
    Card = 9,

    /// <summary>Paper that can be pressed.</summary>
    Paper = 10,
}

/// <summary>Chooses the kind of a button.</summary>
public static class ButtonTypes
{
    /// <summary>The button of a goal in that state.</summary>
    public static ButtonType GetByQuestState(QuestState state, bool adAllowed) => state switch
    {
        QuestState.InProgress when adAllowed => ButtonType.Ad,
        QuestState.Completed => ButtonType.CollectReward,
        _ => ButtonType.Action,
    };
}
