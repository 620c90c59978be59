namespace Gallery.Scenes.Popups;

/// <summary>The welcome-back window after eight hours, with a follower's gift, and after a few minutes with "no ads" bought.</summary>
internal sealed class WelcomeBackScene : MainScreenScene
{
    private const string Consoler = """
        {"ID": "consoler", "Type": "ReachXHappiness", "Value": 1, "IsRandom": true, "Description": "",
         "Rewards": [{"Type": "HappinessFractionReward", "Value": 0.75}]}
        """;

    protected override TestSetup Setup => TestSetup.WithRows("achievements", Consoler) with
    {
        Settings = new() { [Const.Settings.TimeSkip.WelcomeBackPause] = 10 },
    };

    protected override IEnumerable<Step> Steps =>
    [
        new("short break", () =>
        {
            Game.Escape();
            Game.UnlockNoAds();
            Game.AddBooster(BoosterType.MoneyIncomeMult, 1e10, source: RewardSource.Premium);
            SetStats(health: 0.8f, happiness: 0.68f);
            ComeBack(TimeSpan.FromSeconds(700));
        }),
        new("multiplied", () =>
        {
            Game.Crystals.Add(100);
            Game.Tap("Double");
            Game.Settle().Tap("Triple");
        }),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 5, attire: 4, ride: 3, house: 3, coins: 1280);
        Player.EnableStatDecline();
        ComeBack(new TimeSpan(8, 12, 0));
    }

    private void ComeBack(TimeSpan after)
    {
        Game.StayAway(after);
        Game.AwaitWindow(ViewType.WelcomeBack);
        Game.Run(3.5);
    }
}
