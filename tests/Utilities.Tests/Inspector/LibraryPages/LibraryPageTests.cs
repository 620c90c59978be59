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
        Assert.Equal("7", reply.RootJson is EncodedJsonInspector.JsonClass root ? ((EncodedJsonInspector.JsonString)root.Properties[0].Data).Data : "");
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
        Assert.Equal((3, "Saw", typeof(Saw)), (opened, name, onDemand.GetInstance(name)?.GetType()));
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

    private sealed class ToolHolder : TypedInstance.JsonSerializable<Tool>;

    private sealed class ToolOnDemand : TypedInstance.Simple<Tool>;
}
