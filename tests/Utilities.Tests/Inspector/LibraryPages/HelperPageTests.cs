namespace Utilities.Tests.Inspector.LibraryPages;

public sealed class HelperPageTests : InspectorTest
{
    private enum Room { Attic, Cellar }

    [Fact]
    public void A_service_is_found_by_its_category_or_its_name()
    {
        World.Canvas.AddChild(new LampService());
        Singleton.Collector.RegisterService("a text");
        Page = Singleton.Collector.Inspect;
        Tap("Rendering", "Lamp service");
        Assert.Contains("Registered as LampService", Lines);

        Tap("Back", "Back", "Other", "a text", "Back", "Back");
        Type("", "lamp");
        Assert.Contains(Lines, line => line.Contains("Lamp service"));
        Assert.DoesNotContain(Lines, line => line.Contains("a text"));

        Tap("Make Inactive");
        Assert.False(Singleton.Get<LampService>()!.Active);
    }

    [Fact]
    public void A_service_shows_how_far_it_has_loaded_and_harms_no_other_by_failing()
    {
        Singleton.Collector.RegisterService(new Loader(() => throw new InvalidOperationException("no disk")), typeof(string));
        Singleton.Collector.RegisterService(new Loader(() => 0.25f), typeof(Loader));
        Page = Singleton.Collector.Inspect_LoadingProgress;
        World.Step();
        Assert.Contains("Loader (tables): 25%", Lines);
        Assert.Contains("no disk", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void A_page_warns_of_a_service_that_it_needs()
    {
        Page = () => Singleton.Collector.InspectionWarningIfMissing<Desk>();
        World.Step();
        Assert.Equal(["Service Desk is needed"], Lines);

        Assert.Same(new Desk(), Singleton.Get<Desk>());
        World.Step();
        Assert.Empty(Lines);
    }

    [Fact]
    public void A_pool_is_emptied_in_its_row()
    {
        var opened = -1;
        var lamps = new Pool.Precedural<LampService>();
        var sparks = World.Canvas.AddChild(new Sparks { Prefabs = [() => new Group()] });
        lamps.Spawn(World.Canvas);
        sparks.TrySpawn();
        Page = () =>
        {
            lamps.InspectInList(ref opened, 3);
            duvo.Nl();
            sparks.InspectInList(ref opened, 4);
        };
        World.Step();
        Assert.Equal(["<Destroy all>  1  Pool of LampService  <Enter>", "<Destroy all>  1/50  <Make Inactive>  Sparks  <Enter>"], Lines);

        Tap("Destroy all", "Destroy all");
        Assert.Equal((0, 0), (lamps.TotalCount, Sparks.TotalCount));
        Tap("Sparks");
        Assert.Equal(4, opened);
    }

    [Fact]
    public void The_ends_of_a_range_push_each_other_and_the_value()
    {
        var range = new DynamicRangeFloat(0, 10, 5);
        Page = () => range.Inspect();
        Tap("Edit Range");
        Commit("0", "20");
        Assert.Equal((20, 30, 20), (range.Min, range.Max, range.Value));

        Commit("30", "8");
        Assert.Equal((8, 8, 8), (range.Min, range.Max, range.Value));

        void Commit(string field, string number)
        {
            Type(field, number);
            World.Press(Key.Enter);
            World.Step();
        }
    }

    [Fact]
    public void A_screenshot_waits_until_a_frame_has_been_drawn()
    {
        var taker = new ScreenShootTaker { ScreenShotName = $"{Guid.NewGuid()}" };
        var file = new FileInfo(Path.Combine(TwFile.OutsideOfAssetsFolder, taker.FolderName, taker.ScreenShotName + ".png"));
        Page = taker.Inspect;
        taker.OnPostRender();
        Tap($"Open Screen Shots Folder : {file.DirectoryName}", ">Other Options [Show]", "On Post Render()");
        Assert.False(file.Exists);

        taker.OnPostRender();
        file.Refresh();
        Assert.Equal((true, false), (file.Exists, taker.Grab));
        file.Delete();
        Assert.Equal([new Uri(file.DirectoryName!)], ((RecordingShell)World.Options.Shell).Opened);
    }

    [Fact]
    public void The_classes_below_a_type_are_listed_and_copied()
    {
        Page = new TwSharp.Reflector { ClassName = nameof(LampBase) }.Inspect;
        Tap("LampBases To Clipboard");
        Assert.Equal(typeof(DeskLamp).FullName, Device.Clipboard);

        // The first assembly is this one.
        Tap(">Assmeblies [Show]", "Toggle On/Off", "[Hide] Assmeblies...");
        Assert.Contains("No classes are assignable from LampBase", Lines);

        Tap("Search again");
        Type(nameof(LampBase), nameof(DeskLamp));
        World.Press(Key.Enter);
        World.Step();
        Assert.Contains("No classes are assignable from DeskLamp", Lines);
    }

    [Fact]
    public void The_failure_of_a_task_is_shown_and_left_to_its_owner()
    {
        var download = new LogicWrappers.TaskResultWaiter<string>(Task.FromException<string>(new IOException("no disk")), "download");
        Page = () => download.Try_Inspect_AsInList();
        World.Run(0.1);
        Assert.Equal(["<no disk>  download  <Enter>"], Lines);

        Page = download.Inspect;
        World.Run(0.1);
        Assert.Equal(["no disk"], Lines);
        Assert.Throws<AggregateException>(() => download.TryGetValue(out _));
    }

    [Fact]
    public void Log_entries_are_kept_opened_and_cleared()
    {
        var logs = TwLog.LogHandler;
        Page = logs.Inspect;
        Tap("Save Logs", "Create Test Logs", "Log Error");
        Assert.Contains(Lines, line => line.StartsWith("Stack:"));
        Errors.Clear();

        for (var i = 0; i < 10; i++) Log.Info($"{i}");
        Tap("Logs->Log Error", "Serch Logs");
        World.Type("warning");
        World.Run(0.1);
        Assert.Equal(["<Enter>  Log Warning"], Lines.Where(line => line.Contains("  Log ")));
        Tap("Clear All But 5", "YES");
        Assert.Equal(["5", "6", "7", "8", "9"], logs.Logs.Select(log => log.Log));
    }

    [Fact]
    public void Timers_show_their_share_and_can_be_sorted()
    {
        var timers = new TwDebug.TimeProfiler.DictionaryOfParallelTimers();
        timers["Loading"].Sum("Tables").OnComplete(TimeSpan.TicksPerSecond, "", -1);
        timers.Max("Pictures").OnComplete(TimeSpan.TicksPerSecond * 3, "", -1);
        Page = timers.Inspect;
        World.Step();
        Assert.Equal([25, 75], timers.Timings.Select(timing => timing.Percentage));
        Assert.Equal(["Loading", "Pictures"], Order());

        Tap("Sort by duration.");
        Assert.Equal(["Pictures", "Loading"], Order());

        Tap("Loading");
        Assert.Contains(Lines, line => line.Contains("Sum 100%: Tables"));

        IEnumerable<string> Order() =>
            Lines.SelectMany(line => new[] { "Loading", "Pictures" }.Where(line.Contains));
    }

    [Fact]
    public void The_example_routine_runs_to_its_end()
    {
        var manager = TwAsync.DefaultCoroutineManager;
        Page = manager.Inspect;
        Tap("Run an Example Managed Coroutine");
        Assert.Equal(1, manager.GetActiveCoroutinesCount);

        var lastEntry = "";
        Log.Received += entry => lastEntry = entry.Message;
        SpinWait.SpinUntil(() =>
        {
            World.Step();
            manager.UpdateManagedCoroutines();
            return manager.GetActiveCoroutinesCount == 0;
        }, TimeSpan.FromSeconds(60));
        Assert.StartsWith("Done calculating Pi : 31415926535897932384626433832795028841971693993751", lastEntry);
    }

    [Fact]
    public void A_routine_is_stepped_and_stopped_on_its_page()
    {
        var ends = new List<string>();
        var routine = new TimedCoroutine();
        routine.Reset(new[] { "first", "second", "third" }.GetEnumerator(), () => ends.Add("exit"), () => ends.Add("done"));
        Page = routine.Inspect;
        Tap("Yield", "Yield");
        Assert.Contains("second", Lines);
        Tap("Stop & Cancel", "Yield");
        Assert.Equal(["Stopped and cancelled after second"], Lines);
        Assert.Equal(["exit"], ends);
    }

    [Fact]
    public void The_debug_page_compares_chances_and_reads_objects_from_JSON()
    {
        Page = TwDebug.Inspect;
        Tap("Json Parcing");
        Type("She has a cat", "He has a dog");
        string? logged = null;
        Log.Received += entry => logged = entry.Message;
        Tap("Serialize");
        Assert.Contains("He has a dog", logged);
    }

    [Fact]
    public void Entries_of_sparse_trees_are_edited_where_they_are()
    {
        var tree = new Countless<string> { [3] = "three", [40] = "forty" };
        Page = tree.Inspect;
        Tap("forty");
        Type("forty", "-one");
        Tap("Back to elements window", "Store the first value there too", "Clear element without shifting the rest");
        Assert.Equal(["forty-one", "three"], tree.GetAllObjs(out var indexes));
        Assert.Equal([40, 100], indexes);
    }

    [Fact]
    public void Every_value_of_an_enumeration_has_its_entry()
    {
        var sizes = new Sizes();
        Page = sizes.Inspect;
        Tap("Create Cellar", "Cellar");
        Type("0", "12");
        Assert.Equal((1, 12), (sizes.Count, sizes[Room.Cellar].Area));

        var rooms = new Rooms();
        Page = rooms.Inspect;
        Tap("Cellar");
        Assert.Equal([Room.Cellar], rooms);
    }

    [Fact]
    public void A_preference_is_stored_when_it_is_edited()
    {
        Page = new PlayerPrefValue.Int("size", 7).Inspect;
        Type("7", "12");
        Assert.Equal(12, Preferences.GetInt("size"));
    }

    [Fact]
    public void A_number_replaces_its_default_until_it_is_cleared()
    {
        var width = new Fallback.Int();
        Page = () => width.Inspect("Width", 90);
        Tap("Input value manually");
        Type("90", "120");
        Assert.Equal(120, width.Get(90));
        Tap("Switch to default value");
        Assert.Contains("Width: 90", string.Join('\n', Lines));
    }

    private abstract class LampBase;

    private sealed class DeskLamp : LampBase;

    private sealed class LampService : Singleton.BehaniourBase
    {
        public override string InspectedCategory => Singleton.Categories.RENDERING;
    }

    private sealed class Desk : Singleton.ClassBase;

    private sealed class Sparks : PoolSingletonBase<Group>;

    private sealed class Loader(Func<float> progress) : Singleton.ILoadingProgressForInspector
    {
        public bool IsLoading(ref string state, ref float progress01)
        {
            state = "tables";
            progress01 = progress();
            return true;
        }
    }

    private struct Size : IDUVO
    {
        public int Area;

        public void Inspect() => "Area".DuvoLabel(60).Edit(ref Area).Nl();
    }

    private sealed class Sizes : SerializableDictionary_ForEnum<Room, Size>;

    private sealed class Rooms : SerializableHashSetForEnum<Room>;
}
