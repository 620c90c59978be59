namespace Game.Screens.Features.Tasks;

partial class TutorialQuestView
{
    public const float Height = 124;

    private readonly Group _note = new() { Alpha = 0 };
    private readonly Group _writing = new();
    private readonly SimpleWobbleAnimation _wobble = new() { MinSize = 0.97f, MaxSize = 1.03f };
    private readonly Icon _subject = new(null, 92) { Place = Place.Left(34, 92, 92) };
    private readonly Label _description = new(Style.Figure.In(Palette.Ink) with { Fit = TextFit.ShrinkThenBreak, LineHeight = 1 })
    {
        Name = "Task",
        Place = Place.TopLeft(166, 5, 516, 66),
    };
    private readonly IconLabel _done = new("success", Texts.UiQuestReward, Style.PaperAmount.OneLine.In(Palette.PaperSecond));
    private readonly IconLabel _reward = new(null, "", Style.PaperAmount.OneLine) { Name = "Reward" };
    private readonly Label _progress = new(Style.PaperSecond.OneLine.Tabular) { Name = "Progress" };
    private readonly Label _timeLeftText = new(Style.PaperSecond.OneLine.Tabular) { Name = "TimeLeft" };
    private readonly Glints _glints = new();
    private ActionButton _questButton = null!;

    protected override GameObject Layout() => new("TaskNote")
    {
        Components = [new Paper { IsTaped = true }, _note, _wobble, new TutorialTarget("mainMenuWindowView.tutorialQuest")],
        Children =
        [
            .. Enumerable.Range(0, 7).Select(hole => new Box(Perforation, Corners.Round) { Place = Place.At(142, 23 + 13 * hole, 4, 5) }),
            new GameObject("Writing")
            {
                Components = [_writing],
                Children =
                [
                    _subject,
                    _description,
                    new Row { Place = Place.TopLeft(166, 73, 536, 44), Gap = 18, Children = [_done, _reward, _progress, _timeLeftText] },
                ],
            },
            _questButton = new ActionButton(ButtonType.CollectReward, Texts.UiQuestCollect, ButtonSize.S)
            {
                Name = "Collect",
                Place = Place.Right(Space.L, 252, ButtonSize.S.Height),
                Components = [new TutorialTarget("mainMenuWindowView.tutorialQuestButton")],
                Children = [_glints],
            },
        ],
    };

    private static Color Perforation => Palette.PaperAmount.WithAlpha(0.25f);

    private static string IconOf(QuestBase quest) => quest switch
    {
        GetNewJobQuest or GetJobQuest => "career",
        GetNewAttireQuest => "shirt",
        GetNewRideQuest => "car",
        GetNewHouseQuest or RespectBoosterQuest { Ladder: RespectBoosterType.realestate } => "home",
        MoneyQuest or MoneyQuestRandom => "coin",
        CryptalsQuest or CryptalsQuestRandom => "crystal",
        KnowledgeQuest or KnowledgeQuestRandom => "bag",
        BuyHealthBoosterQuest or HealthQuestRandom => "health",
        BuyHappinessBoosterQuest or HappinessQuestRandom => "happiness",
        TutorialTimerQuest => "time",
        _ => "goal",
    };
}
