namespace Utilities.Tests.TaggedText;

/// <summary>Objects that JSON alone could not store, and that come back whole.</summary>
public sealed class StoredObjectTests : WorldTest
{
    [Fact]
    public void A_configuration_is_stored_with_its_state_and_applied_when_it_becomes_active()
    {
        var looks = new Looks { configurations = [new Look(), new Look { NameForInspector = "Night" }] };
        World.Local<Live>().Brightness = 7;
        looks.configurations[1].SaveCurrentState();
        Assert.Equal("", looks.Encode().ToString());

        const string Json = """
            {"configurations":[{"name":"New Config","data":{"_value":null}},{"name":"Night","data":{"_value":"n|1|7|"}}]}
            """;
        Assert.Equal(Json, PlainJson.ToJson(looks));
        World.Local<Live>().Brightness = 0;
        looks = PlainJson.FromJson<Looks>(Json)!;
        looks.Decode(new CfgData("act|1|1|"));
        Assert.Equal((7, "act|1|1|"), (World.Local<Live>().Brightness, looks.Encode().ToString()));

        looks.Decode(new CfgData("act|1|9|"));
        Assert.Null(looks.ActiveConfiguration);
        looks.Decode(new CfgData("act|1|x|"));
        Assert.Equal(0, looks.IndexOfActiveConfiguration);
        new Looks().ActiveConfiguration = looks.configurations[1];
        Assert.Equal(0, looks.IndexOfActiveConfiguration);
    }

    [Fact]
    public void An_object_that_stores_itself_comes_back_through_its_own_text()
    {
        var json = PlainJson.ToJson(new Diary { Days = { [3] = "rain", [400] = "a | b" } });
        Assert.Equal("""{"_data":{"_value":"3|4|rain|400|5|a | b|"}}""", json);
        Assert.Equal(["rain", "a | b"], PlainJson.FromJson<Diary>(json)!.Days.GetAllObjs(out _));
    }

    [Fact]
    public void A_damaged_object_that_stores_itself_keeps_its_text_until_it_changes_and_its_neighbours_load()
    {
        const string Json = """[{"_data":{"_value":"3|4|rain|x|1|?|"}},{"_data":{"_value":"4|3|sun|"}}]""";
        var diaries = PlainJson.FromJson<List<Diary>>(Json)!;
        Assert.Single(Errors);
        Assert.Equal("sun", diaries[1].Days[4]);
        Assert.Equal(Json, PlainJson.ToJson(diaries));

        diaries[0].Days[5] = "fog";
        Assert.Contains("3|4|rain|5|3|fog|", PlainJson.ToJson(diaries));
    }

    [Fact]
    public void Objects_by_class_tag_are_stored_each_in_its_own_way()
    {
        var tools = new Tools();
        tools.GetOrCreate<Hammer>().Weight = 5;
        tools.GetOrCreate<Saw>().Teeth = 30;
        Assert.Same(tools.GetOrCreate<Saw>(), tools["saw"]);

        const string Json = """{"keys":["hammer","saw"],"values":["n|1|5|","{\"Teeth\":30}"],"modes":[1,0]}""";
        Assert.Equal(Json, PlainJson.ToJson(tools));
        tools = PlainJson.FromJson<Tools>(Json)!;
        Assert.Equal((5, 30), (tools.GetOrCreate<Hammer>().Weight, tools.GetOrCreate<Saw>().Teeth));
        Assert.Equal("StoredObjectTests", tools.GetReadOnlyName());
    }

    [Fact]
    public void An_object_of_a_lost_class_does_not_push_out_the_one_that_stands_in_for_it()
    {
        const string Json = """{"keys":["lost","hammer","hammer"],"values":["n|1|9|","n|1|5|","n|1|6|"],"modes":[1,1,1]}""";
        var tools = PlainJson.FromJson<Tools>(Json)!;
        Assert.Equal(2, Errors.Count);

        tools = PlainJson.FromJson<Tools>(PlainJson.ToJson(tools))!;
        Assert.Equal(["lost 9", "hammer 5"], tools.Select(tool => $"{tool.Key} {((Hammer)tool.Value).Weight}"));
        Assert.Empty(PlainJson.FromJson<Tools>("""{"keys":["saw"],"values":[],"modes":[]}""")!);

        const string WithoutSaw = """{"keys":["saw","hammer"],"values":["","n|1|5|"],"modes":[0,1]}""";
        Assert.Equal(["hammer"], PlainJson.FromJson<Tools>(WithoutSaw)!.Keys);
    }

    [Theory]
    [InlineData("", "Hammer 0, Saw")]
    [InlineData("pgns|7|saw|0|||", "Saw, Hammer 0")]
    [InlineData("pgns|32|lost|0||hammer|6|n|1|5||null|0|||", "Hammer 5, Saw")]
    [InlineData("pgns|32|hammer|6|n|1|5||hammer|6|n|1|6|||", "Hammer 5, Hammer 6, Saw")]
    public void A_list_of_modules_has_every_class_also_when_it_was_used_before(string text, string modules)
    {
        var list = new TaggedModulesList<Module>();
        Assert.Equal(2, list.Modules.Count);
        list.Decode(new CfgData(text));
        Assert.Equal(modules, string.Join(", ", list));
        Assert.NotNull(list.GetModule<SawModule>());

        var copy = new TaggedModulesList<Module>();
        copy.Decode(list.Encode().CfgData);
        Assert.Equal(list.Select(module => module.GetType()), copy.Select(module => module.GetType()));
    }

    [Fact]
    public void The_class_of_a_held_object_is_stored_with_it()
    {
        var holder = new ToolHolder { Decoded = new Saw { Teeth = 12 } };
        const string Json = """{"Type":"Saw","Data":"{\"Teeth\":12}","_debugJson":false}""";
        Assert.Equal(Json, PlainJson.ToJson(holder));

        holder = PlainJson.FromJson<ToolHolder>(Json)!;
        holder.ChangeType(typeof(FineSaw));
        Assert.Equal(12, Assert.IsType<FineSaw>(holder.Decoded).Teeth);

        const string Removed = """{"Type":"Axe","Data":"{}","_debugJson":true}""";
        holder = PlainJson.FromJson<ToolHolder>(Removed)!;
        Assert.False(holder.TryGetDecoded(out _) || holder.TryGetDecoded(out _));
        Assert.Equal(["Target Type Axe not found", "Target Type Axe not found"], Errors);
        Assert.Equal(Removed, PlainJson.ToJson(holder));
    }

    [Fact]
    public void The_text_of_an_object_that_cannot_be_read_is_kept()
    {
        const string Damaged = """{"Type":"Saw","Data":"{ bad","_debugJson":false}""";
        var holder = PlainJson.FromJson<ToolHolder>(Damaged)!;
        Assert.False(holder.TryGetDecoded(out _));
        Assert.Single(Errors);
        Assert.Equal(Damaged, PlainJson.ToJson(holder));
    }

    [Fact]
    public void An_object_on_demand_is_made_anew_only_for_another_class()
    {
        var tool = new ToolOnDemand();
        var saw = tool.GetInstance("Saw");
        Assert.Same(saw, tool.GetInstance("Saw"));
        Assert.IsType<Hammer>(tool.GetInstance("Hammer"));
        Assert.Null(tool.GetInstance("Axe") ?? tool.GetInstance("Saw"));
        tool.Clear();
        Assert.IsType<Saw>(tool.GetInstance("Saw"));
    }

    [Fact]
    public void A_countdown_goes_on_while_it_is_stored()
    {
        var nap = new SerializableTimeInterval();
        Assert.Equal((SerializableTimeInterval.State.NeverStarted, 0), (nap.GetState(), nap.FractionPassed));
        nap.Start(TimeSpan.FromSeconds(60));
        nap.SkipSeconds(15);
        nap = PlainJson.FromJson<SerializableTimeInterval>(PlainJson.ToJson(nap))!;
        World.PassTime(TimeSpan.FromSeconds(15));
        Assert.Equal((SerializableTimeInterval.State.InProgress, 0.5f), (nap.GetState(), nap.FractionPassed));
        World.PassTime(TimeSpan.FromSeconds(30));
        Assert.Equal((SerializableTimeInterval.State.Done, 1), (nap.GetState(), nap.FractionPassed));

        nap.Start(TimeSpan.Zero);
        Assert.Equal((SerializableTimeInterval.State.Done, 1), (nap.GetState(), nap.FractionPassed));
    }

    [Theory]
    [InlineData("1.0004", 1000)]
    [InlineData("1.0005", 1001)]
    public void A_duration_has_whole_milliseconds(string seconds, int milliseconds)
    {
        var interval = PlainJson.FromJson<SerializableTimeInterval>($$"""{"_durationInsSeconds":{{seconds}}}""")!;
        Assert.Equal(milliseconds, interval.Duration.TotalMilliseconds);
    }

    [Fact]
    public void Times_are_stored_as_ticks()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        var json = PlainJson.ToJson((SerializableDateTime)noon);
        Assert.Equal($$"""{"_isSet":true,"_ticks":{{noon.Ticks}}}""", json);
        Assert.Equal(noon, PlainJson.FromJson<SerializableDateTime>(json)!.Value);
        Assert.Equal(DateTimeKind.Unspecified, ((DateTime)(SerializableDateTime)noon).Kind);
        Assert.Equal(Clock.Now, new SerializableDateTime().Value);
        Assert.Single(Errors);

        SerializableTimeSpan minute = TimeSpan.FromMinutes(1);
        Assert.Equal("""{"_ticks":900000000}""", PlainJson.ToJson(minute + TimeSpan.FromSeconds(30)));
        Assert.Equal(TimeSpan.FromMinutes(1), minute.Value);
    }

    private sealed class Live
    {
        public int Brightness { get; set; }

        public Look? Active { get; set; }
    }

    private sealed class Look : Configuration, ICfg
    {
        protected override Configuration? ActiveConfig_Internal
        {
            get => World.Local<Live>().Active;
            set
            {
                World.Local<Live>().Active = value as Look;
                this.Decode(value);
            }
        }

        public CfgEncoder Encode() => new CfgEncoder().Add("n", World.Local<Live>().Brightness);

        public void DecodeTag(string key, CfgData data) => World.Local<Live>().Brightness = data.ToInt();

        protected override CfgEncoder EncodeData() => Encode();
    }

    private sealed class Looks : SO_Configurations_Generic<Look>;

    private sealed class Diary : CfgSelfSerializationBase
    {
        public Countless<string> Days { get; } = new();

        public override CfgEncoder Encode()
        {
            var encoder = new CfgEncoder();
            var days = Days.GetAllObjs(out var indexes);
            foreach (var (index, day) in indexes.Zip(days)) encoder.Add_String($"{index}", day);
            return encoder;
        }

        public override void DecodeTag(string key, CfgData data) => Days[int.Parse(key)] = data.ToString();
    }

    private abstract class Tool : IGotClassTag
    {
        public abstract string ClassTag { get; }
    }

    [TaggedTypes.Tag("hammer")]
    private sealed class Hammer : Tool, ICfg
    {
        public int Weight;

        public override string ClassTag => "hammer";

        public CfgEncoder Encode() => new CfgEncoder().Add("n", Weight);

        public void DecodeTag(string key, CfgData data) => Weight = data.ToInt();
    }

    [TaggedTypes.Tag("saw")]
    private class Saw : Tool
    {
        public int Teeth;

        public override string ClassTag => "saw";
    }

    private sealed class FineSaw : Saw;

    private sealed class Tools : SerializableDictionaryForTaggedTypesEnum<Tool>;

    private sealed class ToolHolder : TypedInstance.JsonSerializable<Tool>;

    private sealed class ToolOnDemand : TypedInstance.Simple<Tool>;

    private abstract class Module : IGotClassTag, ICfg
    {
        public abstract string ClassTag { get; }

        public virtual CfgEncoder? Encode() => new();

        public virtual void DecodeTag(string key, CfgData data) { }
    }

    [TaggedTypes.Tag("hammer")]
    private sealed class HammerModule : Module
    {
        private int _weight;

        public override string ClassTag => "hammer";

        public override void DecodeTag(string key, CfgData data) => _weight = data.ToInt();

        public override string ToString() => $"Hammer {_weight}";
    }

    [TaggedTypes.Tag("saw")]
    private sealed class SawModule : Module
    {
        public override string ClassTag => "saw";

        public override string ToString() => "Saw";
    }
}
