using System.Collections;
using Game.App.Examples;
using Game.Screens.Features.Goals;

namespace Game.Tests.Tutorial;

public sealed class TutorialServiceTests : IDisposable
{
    private const string Tutorials = """
        [{ID: 'tour', Triggers: [{Type: 'LevelGainedTutorialTrigger', Value: 2}], Steps: [
            {Id: 'hello', Type: 'EmptyTutorialStep', OnStartedEvent: ['disableTutorialSave', 'checkEnoughMoneyForBooster']},
            {Id: 'press', Type: 'PushButtonTutorialStep', TargetIds: ['button'], NotSkippable: true, HighlighterType: 'FINGER'},
            {Id: 'bye', Type: 'TutorialStep', TutorialViewType: 'none',
                OnCompletedEvent: ['enableTutorialQuestView', 'enableTutorialSave']}]},
         {ID: 'encore', Triggers: [{Type: 'TutorialCompletedTrigger', Value: 'tour'}, {Type: 'LevelGainedTutorialTrigger', Value: 3}],
            Steps: [{Id: 'again', Type: 'HighlightObjectTutorialStep',
                OnStartedEvent: ['disableTutorialSave'], OnCompletedEvent: ['enableTutorialSave']}]}]
        """;

    private readonly List<Overlay> _overlays = [];
    private readonly List<string> _done = [];
    private TestGame _game = null!;

    private ITutorialService Service => _game.Get<ITutorialService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Steps_wait_for_their_targets_and_results_and_the_next_tutorial_follows()
    {
        Start().ReachLevel(3);
        Assert.Equal("tour", Service.TutorialInProgress);
        Assert.True(Service.TutorialIsOverlaying);
        Assert.True(_game.Windows.AnyHardDelayTokensActive);
        Press();
        Assert.True(Service.TutorialIsRun);
        Assert.False(Service.TutorialIsOverlaying);

        ShowButton();
        Assert.Equal(HighlightTypeEnum.finger, _overlays[^1].Step!.HighlighterType);
        Press();
        Assert.Equal(["hello", "press", "bye"], _done);
        Assert.Equal("encore", Service.TutorialInProgress);

        _game.Kill().Restart();
        Assert.True(Service.IsFinished("tour"));
        Assert.False(Service.IsFinished("encore"));
    }

    [Fact]
    public void Each_tutorial_of_a_session_pauses_saving_until_it_ends()
    {
        Start().ReachLevel(3);
        Press();
        ShowButton();
        Press();
        Assert.Equal("encore", Service.TutorialInProgress);
        var saved = File.ReadAllText(_game.SavePath);
        _game.StayAway(TimeSpan.FromMinutes(1));
        Assert.Equal(saved, File.ReadAllText(_game.SavePath));

        Press();
        Assert.False(Service.TutorialIsRun);
        AssertThatSavingWorks();
    }

    [Fact]
    public void A_press_that_comes_while_the_overlay_is_still_being_filled_counts()
    {
        Start().ReachLevel(2);
        _overlays[0].Pressed.OnNext(true);
        _game.Step(5);
        Assert.Equal(["hello"], _done);
    }

    [Fact]
    public void A_step_that_must_be_pressed_comes_again_when_another_window_opens()
    {
        Start().ReachLevel(2);
        ShowButton();
        Press();
        ((ReactiveProperty<ViewType>)_game.Get<IViewService>().LatestTopVisibleView).Value = ViewType.AlertWindowView;
        _game.Run(2);

        Assert.Equal(["hello"], _done);
        Assert.Equal("press", _overlays[^1].Step!.Id);
        Assert.True(_overlays[1].IsUnloaded);
    }

    [Fact]
    public void A_failing_step_ends_the_tutorial_with_every_event_raised_once()
    {
        var gifts = 0;
        Start().ExpectError("torn").Events.Subscribe(GameEventType.checkEnoughMoneyForBooster, () => gifts++);
        _game.ReachLevel(2);
        _overlays[0].Fails = true;
        _game.Step(5);

        Assert.False(Service.TutorialIsRun);
        Assert.True(Service.IsFinished("tour"));
        Assert.True(_overlays[0].IsUnloaded);
        Assert.Equal(1, gifts);
        Assert.True(_game.Tasks.TutorialQuestEnabled.CurrentValue);
        AssertThatSavingWorks();
    }

    [Fact]
    public void A_game_reset_stops_the_tutorial_for_good_and_lets_saving_work()
    {
        Start().ReachLevel(2);
        ShowButton();
        _game.ResetGame();
        Press();

        Assert.False(Service.TutorialIsRun);
        Assert.False(Service.IsFinished("tour"));
        Assert.True(_overlays.Single().IsUnloaded);
        AssertThatSavingWorks();
    }

    [Theory]
    [InlineData("1", false)]
    [InlineData("2", true)]
    public void Tutorials_that_count_as_finished_at_loading_unlock_their_features_and_give_nothing(string job, bool hasSeenBoosters)
    {
        _game = TestGame.Start(new TestSetup
        {
            Save =
            {
                ["PlayerService/_profileActivated"] = "true",
                ["PlayerService"] = """{"MoneyTimeEnabled":false}""",
                ["QuestService"] = """{"KnowledgeAndLevelEnabled":false}""",
            },
        }.InJob(job));

        Assert.True(Service.IsFinished(RowIds.Tutorials.Opening));
        Assert.True(_game.Goals.KnowledgeAndLevelEnabled.CurrentValue);
        Assert.True(_game.Tasks.TutorialQuestEnabled.CurrentValue);
        Assert.True(_game.Player.MoneyTimeDetailsEnabled);
        Assert.Equal(hasSeenBoosters, Service.IsFinished(RowIds.Tutorials.Boosters));
        Assert.Equal(hasSeenBoosters, _game.Player.HealthStat.ViewEnabled.Value);
        Assert.Equal(hasSeenBoosters, _game.Player.SecondJobReached.CurrentValue);
        Assert.Equal(0, _game.Crystals.Value);
    }

    [Fact]
    public void A_cancelled_tutorial_starts_again_from_its_first_step()
    {
        Start().ReachLevel(2);
        Press();
        Service.CancelTutorial();
        Assert.False(Service.TutorialIsRun);

        _game.ReachLevel(3);
        Assert.Equal(["hello", "hello"], _overlays.Select(overlay => overlay.Step!.Id));
    }

    [Theory]
    [InlineData("Steps: [{Id: 'a', Type: 'Dance'}]")]
    [InlineData("Steps: [{Id: 'a', Type: 'TutorialStep'}, {Id: 'a', Type: 'TutorialStep'}]")]
    [InlineData("Triggers: [{Type: 'ViewTutorialTrigger', Value: 'Attic'}]")]
    [InlineData("Triggers: [{Type: 'ViewCareerTutorialTrigger', Value: 'MainMenuWindowView'}]")]
    public void A_bad_row_costs_only_its_own_tutorial(string row)
    {
        Start($"[{{ID: 'broken', {row}}}, {Tutorials[1..]}").ExpectError("tutorial.json, broken").ReachLevel(2);
        Assert.Equal("tour", Service.TutorialInProgress);
    }

    [Theory]
    [InlineData("ViewTutorialTrigger", "questwindowview", false, true, false)]
    [InlineData("ViewClosedTutorialTrigger", "QuestWindowView", true, false, true)]
    [InlineData("QuestWindowViewTabTrigger", "goal", false, true, false)]
    [InlineData("QuestWindowViewTabTrigger", "InvestGoal", false, false, false)]
    public void Window_triggers_follow_what_is_on_top(string kind, string value, bool atHome, bool inGoals, bool underPopup)
    {
        _game = TestGame.Playing().Settle();
        var trigger = _game.Get<ITutorialConditionFactory>().CreateAll([new() { Type = kind, Value = value }])[0];
        Assert.Equal(atHome, trigger.CheckStart());
        _game.Open(new QuestWindowView.Data());
        Assert.Equal(inGoals, trigger.CheckStart());
        _game.Open(ViewType.ExitGamePopupView);
        Assert.Equal(underPopup, trigger.CheckStart());
        _game.Escape();
        Assert.Equal(inGoals, trigger.CheckStart());
    }

    [Fact]
    public void The_score_trigger_follows_the_service_that_the_game_has_bound()
    {
        Start("[{ID: 'scored', Triggers: [{Type: 'PlayerScoreTutorialTrigger', Value: 1}],"
            + " Steps: [{Id: 'a', Type: 'EmptyTutorialStep'}]}]");
        var example = _game.Get<IPlayerServiceExample>();
        example.AddScore();
        Assert.False(Service.TutorialIsRun);
        example.AddScore();
        Assert.Equal("scored", Service.TutorialInProgress);
    }

    private TestGame Start(string table = Tutorials)
    {
        _game = TestGame.Start(new() { Tables = new() { ["tutorial"] = table } });
        _game.Get<TutorialService>().RegisterView(TutorialViewType.simple, () =>
        {
            _overlays.Add(new());
            return _overlays[^1];
        });
        Service.TutorialStepCompleted.Subscribe(_done.Add);
        return _game;
    }

    private void ShowButton()
    {
        _game.World.Canvas.AddChild(new GameObject("Button") { Components = [new TutorialTarget("button")] });
        _game.Step();
    }

    private void Press()
    {
        _game.Step(3);
        _overlays[^1].Pressed.OnNext(true);
        _game.Step(5);
    }

    private void AssertThatSavingWorks()
    {
        _game.Money.Set(777);
        Assert.Equal(777, _game.Restart().Money.Value);
    }

    private sealed class Overlay : ITutorialView
    {
        public Subject<bool> Pressed { get; } = new();

        public Observable<bool> Result => Pressed;

        public TutorialStepPrototype? Step { get; private set; }

        public bool Fails { get; set; }

        public bool IsUnloaded { get; private set; }

        public bool IsRunningClick => false;

        public IEnumerator FillAsync(TutorialStepPrototype step)
        {
            Step = step;
            yield return null;
            if (Fails) throw new InvalidOperationException("The overlay is torn");
        }

        public IEnumerator OnHide()
        {
            yield return null;
        }

        public void Unload() => IsUnloaded = true;
    }
}
