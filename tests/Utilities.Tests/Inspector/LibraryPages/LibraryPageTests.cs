using Newtonsoft.Json;

namespace Utilities.Tests.Inspector.LibraryPages;

public sealed class LibraryPageTests : InspectorTest
{
    [Fact]
    public void A_reply_is_opened_layer_by_layer_and_edited()
    {
        var reply = new EncodedJsonInspector("""{"Code": 0, "Pets": [{"Name": "Bo"}, {"Name": "Mia"}]}""");
        Page = reply.Inspect;
        Tap("Decode 1 layer", "Decode All", ">Pets [2] [Show]", "Select value to preview", "Name");
        Assert.Contains(""">"Bo" (Name) [Show]""", Lines);

        Type(" 0", "7");
        var root = Assert.IsType<EncodedJsonInspector.JsonClass>(reply.RootJson);
        Assert.Equal("7", Assert.IsType<EncodedJsonInspector.JsonString>(root.Properties[0].Data).Data);
    }

    [Fact]
    public void A_long_list_and_a_large_object_are_shown_section_by_section()
    {
        var reply = new EncodedJsonInspector(JsonConvert.SerializeObject(new
        {
            Numbers = Enumerable.Range(0, 10_000),
            Words = Enumerable.Range(0, 10_000).ToDictionary(i => $"word {i}"),
        }));
        Page = reply.Inspect;
        Tap("Decode All", ">Numbers [10000] [Show]");
        Assert.InRange(Lines.Count(), 10, 40);
        Tap("To Last element");
        Type("9999", "7");
        Assert.Contains("[9999]  [7]", Lines);

        Tap("[Hide] Numbers [10000]...", ">Words {10000} [Show]");
        Assert.InRange(Lines.Count(), 10, 40);
    }

    [Fact]
    public void Looking_at_a_held_object_does_not_change_it()
    {
        var holder = new ToolHolder { Decoded = new Saw { Teeth = 30 } };
        Page = holder.Inspect;
        Tap("Class and JSON");
        World.Run(0.1);
        Assert.Equal(30, Assert.IsType<Saw>(holder.Decoded).Teeth);

        Tap(">Saw [Show]", "Fine saw");
        Assert.Equal(30, Assert.IsType<FineSaw>(holder.Decoded).Teeth);
    }

    [Fact]
    public void A_class_is_chosen_where_none_is_known()
    {
        var opened = -1;
        var holder = new ToolHolder();
        Page = () => holder.InspectInList(ref opened, 2);
        Tap(">-1 ... (foldout to select) [Show]", "Fine saw", "Fine saw");
        Assert.Equal((2, typeof(FineSaw)), (opened, holder.Decoded?.GetType()));

        var name = "";
        var onDemand = new ToolOnDemand();
        Page = () =>
        {
            onDemand.SelectType(ref name);
            onDemand.InspectInList(ref opened, 3);
        };
        World.Step();
        Assert.Contains(Lines, line => line.Contains("NULL"));
        Tap("Saw", "Enter");
        var saw = onDemand.GetInstance(name);
        Assert.Equal((3, "Saw", typeof(Saw)), (opened, name, saw?.GetType()));

        Tap("Rusty lock");
        World.Run(0.1);
        Assert.Same(saw, onDemand.GetInstance(name));
        Assert.Single(Errors);
    }

    [Fact]
    public void The_clock_follows_its_page()
    {
        Page = TwUtils.InspectAllUtils;
        Tap("Time & Audio");
        Type(Time.LongestStep.ToString("G7", System.Globalization.CultureInfo.InvariantCulture), "0.25");
        World.Press(Key.Enter);
        Assert.Equal(0.25f, Time.LongestStep);

        Type("60", "30");
        Assert.Equal(30, Time.TargetFrameRate);

        Time.Scale = 3;
        Tap("Back to 1");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_sheets_address_is_mended_before_it_is_used()
    {
        var sheet = new TwGoogleSheetToCfg();
        Device.Clipboard = "https://example.org/spreadsheets/7/pub?gid=3&single=true";
        Page = sheet.Inspect;
        Tap("From Clipboard", "Clear Url Ending");
        Assert.Equal("https://example.org/spreadsheets/7/pub?", sheet.url);
        Assert.DoesNotContain(Lines, line => line.Contains("Clear Url Ending"));

        Page = () => sheet.Try_Inspect_AsInList();
        Type("0", "42");
        Tap("The gid is 42");
        Assert.Equal(42, Assert.Single(sheet.pages).pageIndex);
    }

    [Fact]
    public void A_shader_value_is_written_while_it_is_typed()
    {
        Page = new LinkedLerp.ShaderFloat("_Typed", 0.2f) { TargetValue = 1 }.Inspect;
        Type("0.2", "7");
        Assert.Equal(7, Shader.Globals.GetFloat("_Typed"));
    }

    private abstract class Tool;

    private class Saw : Tool
    {
        public int Teeth;
    }

    private sealed class FineSaw : Saw;

    private sealed class RustyLock : Tool
    {
        public RustyLock() => throw new InvalidOperationException("It does not open.");
    }

    private sealed class ToolHolder : TypedInstance.JsonSerializable<Tool>;

    private sealed class ToolOnDemand : TypedInstance.Simple<Tool>;
}
