using Game.Screens.Features.Goals;
using Game.Screens.Features.Investments;

namespace Gallery.Scenes.Goals;

/// <summary>A goal of each tier, in every state.</summary>
internal sealed class GoalsScene : MainScreenScene
{
    private const string Rows = """
        [{"ID": "grandma", "Name": "goal.it.explainyourjobtograndma", "Tier": 4, "Goal": 9000, "GoalProbs": 1, $
          "Rewards": [{"Type": "MoneyReward", "Value": 4850}, {"Type": "CryptalsReward", "Value": 3},
                      {"Type": "RespectReward", "Value": 25}]},
         {"ID": "printer", "Name": "goal.it.teachtheprinterrespect", "Tier": 3, "Goal": 4700, "GoalProbs": 1, $
          "Rewards": [{"Type": "MoneyReward", "Value": 2.15e15}, {"Type": "RespectReward", "Value": 15000},
                      {"Type": "KnowledgeReward", "Value": 12500}]},
         {"ID": "pigeon", "Name": "goal.it.earnapigeonsrespect", "Tier": 2, "Goal": 25, "GoalProbs": 1,
          "QuestType": "RespectQuest", "CharLevel": 1, "Skill Required": "1", "MinSkillValue": 5,
          "Rewards": [{"Type": "MoneyReward", "Value": 900}, {"Type": "KnowledgeReward", "Value": 4}]},
         {"ID": "sock", "Name": "goal.it.searchforaleftsock", "Tier": 1, "Goal": 240, "GoalProbs": 1, $
          "RBType": "attire", "RBTier": 0, "Rewards": [{"Type": "MoneyReward", "Value": 320}]}]
        """;

    protected override TestSetup Setup => new()
    {
        Tables = { ["achievements"] = "[]", ["quest"] = Rows.Replace("$", """ "QuestType": "TimerQuest", "CharLevel": 1, """) },
        Settings = { [Const.Settings.NumberOfGoals] = 4 },
    };

    protected override IEnumerable<Step> Steps =>
    [
        new("locked investments", () => Game.Tap("InvestmentsTab")),
        new("nearly done", () => Game.Tap("sock/Start"), 4),
        new("all under way", () =>
        {
            Goals[2].Start();
            Goals[3].Complete();
        }),
    ];

    private IReadOnlyList<QuestBase> Goals => Game.Goals.Quests;

    protected override void Build()
    {
        base.Build();
        while (Goals.DistinctBy(goal => goal.Prototype).Count() < Goals.Count) Game.Goals.Refresh();
        Goals[0].Complete();
        Goals[1].Start();
        Game.Goals.SpeedUp(Goals[1]);
        Game.Tap("Goals");
    }
}

internal sealed class GoalsEmptyScene : MainScreenScene
{
    protected override TestSetup Setup => TestSetup.Quiet("quest", "invests");

    protected override IEnumerable<Step> Steps => [new("investments", () => Game.Tap("InvestmentsTab"))];

    protected override void Build()
    {
        base.Build();
        Player.Level.Set(3);
        Game.Tap("Goals");
    }
}

internal sealed class GoalOddsScene : MainScreenScene
{
    protected override void Build()
    {
        base.Build();
        Player.Level.Set(7);
        var odds = new ProbabilitiesView();
        Show(new PopupFrame(Texts.UiGoalsTitle, width: PopupFrame.Medium) { HasClose = false, Children = [odds] });
        odds.Fill(Game.Goals, new ViewContext(null));
    }
}

internal sealed class InvestmentsScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("dice", () => Game.Tap("Mid")),
        new("running", () => Game.Tap("Invest")),
        new("one at a time", () => Game.Tap("Slots/Respect")),
        new("done", () =>
        {
            Game.Tap("Slots/Money");
            Finish();
        }),
        new("won", () => Game.Tap("Invest"), 1.8),
        new("paid", () => { }, 0.5),
        new("too dear", () =>
        {
            Game.Run(1);
            Game.Money.Set(0);
            Game.Tap("High");
        }, 0.5),
        new("lost", () =>
        {
            Game.Money.Set(1e15);
            Game.Tap("Invest");
            Finish();
            Game.Tap("Invest");
        }, 1.8),
        new("written off", () => { }, 1.5),
    ];

    protected override TestSetup Setup => new()
    {
        Tables = { ["achievements"] = "[]", ["stories"] = "[]", ["invests"] = WithHopelessRocket },
    };

    /// <summary>The shipped table, but the riskiest investment always fails.</summary>
    private static string WithHopelessRocket =>
        TestTables.Shipped("invests").Replace("\"SuccessChance\": 0.4,", "\"SuccessChance\": 0,");

    protected override void Build()
    {
        base.Build();
        Player.Level.Set(3);
        Player.Respect.Value = 60;
        Player.Knowledge.Value = 36;
        Game.Money.Set(2570);
        Game.Open(new QuestWindowView.Data()).Run(1);
        Game.Tap("InvestmentsTab");
    }

    private void Finish() => Game.PassOnTimers(TimeSpan.FromDays(1));
}

/// <summary>The goals that stake a part of a balance, in all their states.</summary>
internal sealed class InvestGoalCellScene : MainScreenScene
{
    private const string Rows = """
        [{"ID": "hammers", "Name": "goal.it.teachtheprinterrespect", "QuestType": "InvestMoneyGoal", "Tier": 3, "Goal": 9000,
          "CharLevel": 3, "GoalProbs": 1, "Rewards": [{"Type": "PersistentMoneyReward", "Value": 1.5}]},
         {"ID": "applause", "Name": "goal.it.lookbusyinfourmeetings", "QuestType": "InvestRespectGoal", "Tier": 2, "Goal": 5400,
          "CharLevel": 3, "GoalProbs": 1, "Rewards": [{"Type": "PersistentRespectReward", "Value": 1.2}]},
         {"ID": "books", "Name": "goal.it.explainyourjobtograndma", "QuestType": "InvestKnowledgeGoal", "Tier": 1, "Goal": 240,
          "CharLevel": 3, "GoalProbs": 1, "Rewards": [{"Type": "PersistentKnowledgeReward", "Value": 1.3}]}]
        """;

    protected override TestSetup Setup => TestSetup.Quiet().WithInvestGoals(Rows);

    protected override IEnumerable<Step> Steps =>
    [
        new("started", () => Game.Tap("hammers/Start33")),
        new("lost", () =>
        {
            Goals[0].Complete();
            ((InvestGoal)Goals[0]).Fail();
        }),
    ];

    private IReadOnlyList<QuestBase> Goals => Game.Get<IInvestGoalService>().Quests;

    protected override void Build()
    {
        base.Build();
        Game.Money.Set(25_700);
        Player.Respect.Value = 60;
        Player.Knowledge.Value = 36;
        Game.ReachLevel(3);
        var service = Game.Get<IInvestGoalService>();
        service.Start(Goals[1]);
        Goals[2].Complete();

        var cells = new CellList<InvestGoalCellView>(() => new())
        {
            Place = Place.Top(300, sides: 24),
            Components = [new Column { Gap = 18 }],
        };
        Show(new Box(Palette.Ink), cells);
        cells.Show(Goals, (cell, goal) =>
        {
            cell.Fill(goal, new ViewContext(null));
            foreach (var button in new[] { cell.StartButton, cell.StartButton33, cell.StartButton66 })
                cell.BindClick(button, () => service.Start(goal));
        });
    }
}
