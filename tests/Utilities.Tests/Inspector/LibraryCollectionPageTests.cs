namespace Utilities.Tests.Inspector;

public sealed class LibraryCollectionPageTests : InspectorTest
{
    [Fact]
    public void A_captured_state_is_edited_two_levels_down_and_written_back()
    {
        var room = new Room { Height = 3 };
        var explorer = new ICfgObjectExplorer();
        explorer.states.Add(new ICfgObjectExplorer.CfgState { NameForInspector = "attic" });
        explorer.states[0].Capture(room);
        Page = () => explorer.Inspect(room);
        Tap("Explore", "Explore data");
        ICfgExtensions.copyBufferValue = "4";
        ICfgExtensions.copyBufferTag = "new";
        Tap("Paste new Data");
        Assert.Equal(3, room.Height);
        Tap("Return to collection [1]", "Decode Data into Room", "YES");
        Assert.Equal(4, room.Height);
    }

    [Fact]
    public void Slots_and_sparse_entries_are_added_deleted_and_entered()
    {
        var seats = new Seats();
        var rooms = new CountlessCfg<Room> { [0] = new Room(), [1] = new Room() };
        rooms.DecodeTag("add", new CfgData("y"));
        rooms.DecodeTag("del", new CfgData("y"));
        Page = () =>
        {
            seats.Inspect();
            rooms.Inspect();
        };
        Tap("Create String", "Create String", "Seat 1", "Seat 1", "Delete", "Add Room");
        Assert.Equal(["Seat 1"], seats);
        rooms.GetAllObjs(out var indexes);
        Assert.Equal([0, 1, 2], indexes);

        Tap("Clear element without shifting the rest");
        rooms.GetAllObjs(out indexes);
        Assert.Equal([1, 2], indexes);
    }

    private sealed class Seats : ValidatabeArrayGeneric<string>
    {
        protected override bool CanAddFromInspector => true;

        protected override string Revalidate(int index) => $"Seat {index}";
    }

    private sealed class Room : ICfg
    {
        public int Height { get; set; }

        public CfgEncoder Encode() => new CfgEncoder().Add("walls", new CfgEncoder().Add("height", Height).Add("doors", 1));

        public void DecodeTag(string key, CfgData data) => data.ToDelegate((tag, value) => Height = tag == "height" ? value.ToInt() : Height);
    }
}
