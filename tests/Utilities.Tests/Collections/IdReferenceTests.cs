namespace Utilities.Tests.Collections;

public sealed class IdReferenceTests : WorldTest
{
    private static readonly Person Ann = new("Ann"), Bob = new("Bob");

    [Fact]
    public void A_reference_resolves_anew_at_every_call()
    {
        var byName = new NameId();
        var byPosition = new PositionId();
        Assert.False(byName.TryGetEntity(out _) || byPosition.TryGetEntity(out _));
        Assert.Equal(("id|0||", "iid|2|-1|"), (byName.Encode().ToString(), byPosition.Encode().ToString()));

        byName.SetEntity(Bob);
        byPosition.SetEntity(Bob);
        Assert.True(byName.TryGetEntity(out var named) && byPosition.TryGetEntity(out var placed) && named == placed);
        Assert.Equal(("Id of Bob", null), (byName.GetReadOnlyName(), byPosition.NeedAttention()));

        byPosition.People.Reverse();
        Assert.Same(Ann, byPosition.GetEntity());
        byPosition.SetEntity(new Person("a stranger"));
        Assert.Equal(-1, byPosition.Id);
    }

    [Fact]
    public void A_reference_that_leads_nowhere_says_so()
    {
        var byName = new NameId { Id = "Cyd" };
        var byPosition = new PositionId { Id = 5 };
        Assert.False(byName.TryGetEntity(out _) || byPosition.TryGetEntity(out _) || new YearId { Id = 2 }.TryGetEntity(out _));
        Assert.Equal("No Entity for 2", new YearId { Id = 2 }.NeedAttention());
        Assert.Equal("Target (Id: Cyd) NOT FOUND", byName.GetReadOnlyName());
        Assert.Equal(("No Entity for Cyd", "No Entity for 5"), (byName.NeedAttention(), byPosition.NeedAttention()));

        // Damaged data reads as the first position.
        byPosition.Decode(new CfgData("iid|3|abc|"));
        Assert.Same(Ann, byPosition.GetEntity());
    }

    [Fact]
    public void References_are_equal_only_within_their_class()
    {
        PositionId one = new() { Id = 1 }, same = new() { Id = 1 };
        Assert.Equal(one, same);
        Assert.Equal(one.GetHashCode(), same.GetHashCode());
        Assert.False(one.SameAs(new OtherPositionId { Id = 1 }) || one.SameAs(null) || new NameId().SameAs(one));
    }

    private sealed class Person(string name) : IGotName
    {
        public string NameForInspector { get; set; } = name;
    }

    private sealed class NameId : SmartStringIdGeneric<Person>
    {
        protected override Dictionary<string, Person> GetEnities() => new StaticDictionaryGeneric<Person>(Ann, Bob).AllElements;
    }

    private class PositionId : SmartIntIdGeneric<Person>
    {
        public List<Person> People { get; } = [Ann, Bob];

        protected override List<Person> GetEnities() => People;
    }

    private sealed class OtherPositionId : PositionId;

    private sealed class YearId : SmartIntIdGeneric<int>
    {
        protected override List<int> GetEnities() => [1969, 2026];
    }
}
