using Game.Screens.Main.Popups;

namespace Game.Progression.Goals;

/// <summary>Gain an amount of respect.</summary>
public sealed class RespectQuest(IPlayerService player) : QuestBase
{
    protected override void SubscribeProgressInternal() => Follow(player.OnRespectAdded, Update);
}

/// <summary>A goal that names one thing by its id.</summary>
public abstract class NamedTargetQuest : QuestBase
{
    protected string TargetId { get; private set; } = "";

    public override void Update(double amount) => Log.Error($"Update should not be called from {GetType().Name}");

    protected override void ReadGoal()
    {
        TargetId = TableValue.Text(Prototype.Goal);

        // The window shows "0/1" until the goal is reached.
        Goal = 1;
    }
}

/// <summary>Claim another goal.</summary>
public sealed class ReachGoalQuest(IQuestService goals) : NamedTargetQuest
{
    protected override void SubscribeProgressInternal() => Follow(goals.QuestClaimed, claimed =>
    {
        if (claimed.Prototype.ID == TargetId) Complete();
        else Log.Error($"Quest is {claimed.Prototype.ID}, not {TargetId}");
    });
}

/// <summary>Get as far as a job.</summary>
public sealed class GetJobQuest(IJobsService jobs) : NamedTargetQuest
{
    protected override void SubscribeProgressInternal() => Follow(jobs.CurrentJob, job =>
    {
        if (job?.ID == TargetId || jobs.IsJobUnlocked(TargetId)) Complete();
    });
}

/// <summary>Own an item of the respect shop. When the goal is claimed, the player is asked for a rating.</summary>
public sealed class RespectBoosterQuest(IShopService shop, IViewService views) : NamedTargetQuest
{
    public RespectBoosterType Ladder => Resources.RespectBoostersPrototype.Get(TargetId).RBType;

    public override void OnRewardClaimed()
    {
        base.OnRewardClaimed();
        views.QueuePopup(new RateWindowView.Data());
    }

    protected override void SubscribeProgressInternal() => Follow(shop.BoughtEvent.AsUnitObservable().Prepend(Unit.Default), _ =>
    {
        if (shop.IsBought(TargetId)) Complete();
    });
}
