namespace Utilities.Tests.Collections;

public sealed class TypedListTests : WorldTest
{
    [Fact]
    public void A_list_takes_what_is_or_carries_its_element_type()
    {
        var image = new Image();
        var button = new Button();
        var owner = Show(new GameObject { Components = [image, button] });
        Assert.Equal([button], new List<Button>().TryAdd(image));
        Assert.Equal([owner], new List<GameObject>().TryAdd(owner).TryAdd(owner));
        Assert.Equal([owner, owner], new List<GameObject> { owner }.TryAdd(owner, onlyIfNew: false));

        // An object stands in for its component only where an interface is asked for.
        Assert.Empty(new List<Button>().TryAdd(owner)!);
        Assert.Equal([button], new List<IClickHandler>().TryAdd(owner));

        owner.Destroy();
        World.Step();
        Assert.Empty(new List<object>().TryAdd(owner).TryAdd(null)!);
        Assert.False(((List<object>?)null).CanAdd("text", out _));
    }

    [Fact]
    public void A_list_of_a_base_class_takes_only_the_subclasses_that_it_names()
    {
        Assert.Single(new List<Listed>().TryAdd(new Known()).TryAdd(new Unknown())!);
        Assert.Single(new List<Tagged>().TryAdd(new WithTag()).TryAdd(new WithoutTag())!);
    }

    [DerivedList(typeof(Known))]
    private class Listed;

    private sealed class Known : Listed;

    private sealed class Unknown : Listed;

    private abstract class Tagged : IGotClassTag
    {
        public string ClassTag => "t";
    }

    [TaggedTypes.Tag("t")]
    private sealed class WithTag : Tagged;

    private sealed class WithoutTag : Tagged;
}
