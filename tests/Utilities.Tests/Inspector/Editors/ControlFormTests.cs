using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Editors;

/// <summary>Forms of the controls that few pages use.</summary>
public sealed class ControlFormTests : InspectorTest
{
    [Fact]
    public void Texts_and_pictures_are_written_in_many_forms()
    {
        var isOpen = true;
        Page = () =>
        {
            "Title".DuvoLabel().WriteBig("Contents".DuvoLabel());
            Msg.Yes.Write(50);
            Msg.No.Nl("tip", 50);
            Icon.Add.F(Msg.List).DuvoLabel(0.25f).Write();
            Msg.List.F(Icon.Add).DuvoLabel("tip", 0.25f).Write().Nl();
            "Share".DuvoLabel().Write(0.5f);
            Icon.Add.Nl("Picture", 20);
            "7f".DuvoLabel().Write_ForCopy(50, showCopyButton: true).Nl();
            "Open".DuvoLabel().IsFoldout(ref isOpen).Nl_ifEntered();
            "below".DuvoLabel().Write();
            Nl_ifNotEntered();
            "beside".DuvoLabel().Nl();
        };
        World.Step();
        Assert.Equal(
        [
            "Title", "Contents", "YES  NO", "Add List  List Add", "Share  <Picture>", "[7f]  <Copy text to clipboard>", "[Hide] Open...",
            "below  beside",
        ], Lines);
    }

    [Fact]
    public void A_switch_flips_its_value_in_every_form()
    {
        var picture = new Texture(1, 1);
        Assert.False(Clicked(true, "☑", (ref value) => picture.Toggle(ref value)));
        Assert.False(Clicked(true, "Switch", (ref value) => Toggle(ref value, picture, null, "Switch")));
        Assert.False(Clicked(true, "Switch", (ref value) => Toggle(ref value, Icon.On, Icon.Off, "Switch", 20, Styles.ToggleButton)));
        Assert.Equal(0, Clicked(5, "☑", (ref value) => "Count".DuvoLabel().ToggleInt(ref value)));
        Assert.True(Clicked(false, "Lamp", (ref value) => new ChangesToken(Icon.Add.IsFoldout("Lamp", ref value))));
        Assert.False(Clicked(true, "Lamp", (ref value) => new ChangesToken(picture.IsFoldout("Lamp", ref value))));
    }

    [Fact]
    public void What_takes_an_editor_shows_its_label_and_changes_nothing()
    {
        var (layer, tag, path, colour) = (3, (string?)"enemy", (string?)"menu", Color.White);
        var (clip, scene, mask) = ((AudioClip?)AudioClip.Get("PremiumStuff"), (GameObject?)null, ColorMask.G);
        var changes = new List<bool>();
        Page = () => changes.AddRange(
        [
            "Layers".DuvoLabel().EditLayerMask(ref layer).Nl(),
            "Tag".DuvoLabel().EditLayerMask(ref tag).Nl(),
            "Flags".DuvoLabel().Edit_EnumFlags(ref mask).Nl(),
            "Sound".DuvoLabel().Edit(ref clip).Nl(),
            Edit(ref scene) | Edit(ref colour, 50) | Edit_Scene(ref path) | EditLayerMask(ref layer) | editTag(ref tag),
            Edit_Property(() => layer, this) | "Property".DuvoLabel().Edit_Property(() => layer, this),
            Handle.Position(Vector3.One, out var position) | Handle.FreeMove(position, out position),
        ]);
        World.Step();
        Assert.Equal(["Layers", "Tag", "Flags  Flags Only in Editor for now", "Sound  <inspector/Play>"], Lines);
        Assert.DoesNotContain(true, changes);
    }

    private T Clicked<T>(T value, string control, Editor<T> draw)
    {
        Page = () => draw(ref value);
        Tap(control);
        return value;
    }
}
