/*
 * Fills one reward view for each entry of a table. A game is started just for its reward service,
 * which turns kind and value into the info the view shows.
 */
namespace Gallery.Scenes.Controls;

/// <summary>A reward of each kind, as shown in the list of goals.</summary>
internal sealed class RewardViewScene : Scene
{
    /// <summary>
    /// The service is asked by type name, so nameof keeps these entries in step with a renamed
    /// class.
    /// </summary>
    private static readonly (string Kind, double Value)[] Rewards =
    [
        (nameof(MoneyReward), 4850), (nameof(CryptalsReward), 3), (nameof(RespectReward), 25), (nameof(KnowledgeReward), 4),
        (nameof(HealthFractionReward), 0.2), (nameof(HappinessFractionReward), 0.05),
    ];

    protected override void Build()
    {
        var rewards = StartGame(TestGame.Playing).Get<IRewardService>();
        var list = new GameObject("Rewards") { Place = Place.Fit, Components = [new Column { Gap = 24 }] };
        Show(new Box(Palette.Ink), list);
        foreach (var (kind, value) in Rewards) list.AddChild(new RewardViewBase()).Fill(rewards.CreateReward(kind, value).Info!);
    }
}
