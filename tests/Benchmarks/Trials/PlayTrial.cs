/*
 * Drives the started game through fixed scenes and turns the recorded frames into figures, some of
 * them held against a Goal. Measure first brings the game to its main screen and holds back
 * popups, then runs the scenes in order. Open and Change record the frames that follow a request,
 * and GoHome brings back the main screen after a window. The order matters: memory at rest is read
 * before any window has been opened by the trial, and again after all scenes.
 */
namespace Benchmarks.Trials;

/// <summary>Measures a minute of play: the main screen, all windows, the long lists, window changes and flying coins.</summary>
internal sealed class PlayTrial : Trial
{
    // From the request until the blur and the window's animation have ended.
    private const int FramesOfAChange = 30;
    private const float ScrolledUnitsAFrame = 40;

    private static readonly ViewType[] EverydayWindows =
    [
        ViewType.CareerWindowView, ViewType.ShopWindowView, ViewType.QuestWindowView, ViewType.BoosterShopWindowView,
        ViewType.PremiumShopWindowView, ViewType.WoolWindowView, ViewType.SettingWindowView, ViewType.MoneyTimeDetailsWindowView,
    ];

    /// <summary>
    /// A popup that still waits to open also counts as not being at home, because it could appear
    /// during the measurement.
    /// </summary>
    private static bool IsAtHome => !Windows.AnyPendingPopups && TopWindow == ViewType.MainMenuWindowView;

    protected override IEnumerable<Figure> Measure()
    {
        RunUntil(() => GameApp.HasStarted);
        // These recordings only let 60 frames pass between two looks at the screen, and their
        // results are dropped.
        for (Record(60); !IsAtHome; Record(60)) GoHome();

        // Keeps offers and stories from opening in front of what is measured.
        using var quiet = Windows.AddHardDelayToken(new DelayToken(nameof(PlayTrial)));
        // The spreads run each iterator to its end here, one after the other, while the delay
        // token is still held. Returning them lazily would release the token too early.
        return [.. Rest(), .. OpenEveryWindow(), .. Scroll(), .. ChangeWindows(), .. FlyCoins(), .. MemoryAtTheEnd()];
    }

    private IEnumerable<Figure> Rest()
    {
        // Warms up; the result is dropped.
        Record(Paced(360));

        // Longer than the time between two autosaves.
        var frames = Record(Paced(660));
        // Text that changes needs new strings, so only frames with unchanged labels count for the
        // allocations. At least one must remain, since the average and the maximum fail on an
        // empty list.
        var still = frames.Where(frame => !frame.HasNewText).ToList();
        yield return Goal.Memory.At(MemoryAfterRest());
        yield return Goal.Frame.At(frames.Mean);
        yield return Goal.OwnWork.At(frames.MeanWork);

        // Leaves out the rare frames with a wage or an autosave.
        yield return Goal.Allocated.At(still.Select(frame => frame.Bytes).Order().ElementAt(still.Count * 95 / 100));
        // The sign is 1 for a frame that allocates and 0 for one that does not, so 33 of 660 such
        // frames give 5 %.
        yield return new("at rest: frames without new text that allocate", 100 * still.Average(frame => Math.Sign(frame.Bytes)), "%");
        yield return new("at rest: the most that one of them allocates", still.Max(frame => frame.Bytes), "B");
        yield return new("at rest: the longest frame (an autosave or a memory sweep)", frames.Longest, "ms");
        yield return new("at rest: a frame with every pixel drawn anew", Record(Paced(60), _ => Window.Invalidate()).Mean, "ms");
    }

    private IEnumerable<Figure> OpenEveryWindow()
    {
        var frames = new List<Frames.Cost>();
        foreach (var type in WindowTemplate.All.Select(template => template.Type).Where(type => type != ViewType.MainMenuWindowView))
        {
            frames.AddRange(Open(type));
            // The first tab found is skipped. The filter is lazy, so whether a tab can be reached
            // is tested just before its turn, after the change to the tab before it.
            foreach (var tab in World.Canvas.GetAllInChildren<Tab>().Skip(1).Where(tab => World.CanReach(tab.GameObject)))
                frames.AddRange(Change(() => Tap(tab.GameObject)));
            GoHome();
        }

        yield return new("every window and tab for the first time: 95 in 100 frames", Frames.SlowOf(frames), "ms");
        yield return new("every window and tab for the first time: the longest frame", frames.Max(frame => frame.Time), "ms");
    }

    private IEnumerable<Figure> Scroll()
    {
        Figure[] lists =
        [
            Scroll("the career", ViewType.CareerWindowView, "Ladder"),
            Scroll("the shop", ViewType.ShopWindowView, "Rungs"),
            Scroll("the followers", ViewType.WoolWindowView, "Achievements/List", tab: "AchievementsTab"),
        ];
        // The slowest of the three lists decides about the goal; the single figures follow it.
        return [Goal.Scrolling.At(lists.Max(list => list.Value)), .. lists];
    }

    private Figure Scroll(string name, ViewType window, string list, string? tab = null)
    {
        Open(window);
        if (tab is not null) Change(() => Tap(World.Find(tab)));
        // The list is looked up only after the window and the tab have had their frames to appear.
        var view = World.Find(list).Get<ScrollView>()!;
        var end = view.MaxOffset;
        // Runs from the end of the list to its start and back. With an end of 1000, frame 0 is at
        // 1000, frame 25 at 0 and frame 50 at 1000 again.
        var frames = Record(Paced(240), frame => view.JumpTo(MathF.Abs(frame * ScrolledUnitsAFrame % (2 * end) - end)));
        GoHome();
        return new($"scrolling {name}: 95 in 100 frames", frames.Slow, "ms");
    }

    private IEnumerable<Figure> ChangeWindows()
    {
        var frames = new List<Frames.Cost>();
        // Opening is recorded before hiding, 30 frames each, so the eight windows give 480 frames.
        foreach (var type in EverydayWindows) frames.AddRange([.. Open(type), .. Change(() => Windows.Hide(type))]);
        yield return Goal.Changing.At(Frames.SlowOf(frames));
        yield return new("everyday windows opened and closed: the mean frame", frames.Average(frame => frame.Time), "ms");
        yield return new("everyday windows opened and closed: the longest frame", frames.Max(frame => frame.Time), "ms");
    }

    private IEnumerable<Figure> FlyCoins()
    {
        var hero = World.Find("Character");
        var frames = Record(Paced(240), frame =>
        {
            // At full pace, coins start in frames 0, 60, 120 and 180. The time of the request
            // counts towards its frame.
            if (frame % 60 != 0) return;
            Get<IMoneyService>().Money.Add(1e6);
            Get<ICurrencyAnimationService>().RequestCurrencyAnimation(OxaStatType.Money, hero);
        });
        yield return new("coins flying: 95 in 100 frames", frames.Slow, "ms");
    }

    private IEnumerable<Figure> MemoryAtTheEnd()
    {
        yield return Goal.MemoryAfterAll.At(MemoryAfterRest());
        yield return new("memory at the end if nothing were shared (RSS)", Memory.Resident, "MB");
    }

    /// <summary>Waits first, because the game frees memory only after some seconds without input and animations.</summary>
    private double MemoryAfterRest()
    {
        // The wait shrinks with the pace: at 0.5 it lasts 2.5 seconds.
        RunFor(5);
        return Memory.Proportional;
    }

    private Frames Open(ViewType type)
    {
        // The sample data is made before the recording starts, so its cost is in no frame.
        var data = WindowSamples.For(type, BootstrapInstaller.instance.Container);
        return Change(() => Windows.Show(type, data));
    }

    /// <summary>
    /// The request runs just before the first frame and its time is added to that frame. The count
    /// is not paced, as a shorter recording would cut off the animation.
    /// </summary>
    private Frames Change(Action request) => Record(FramesOfAChange, frame =>
    {
        if (frame == 0) request();
    });
}
