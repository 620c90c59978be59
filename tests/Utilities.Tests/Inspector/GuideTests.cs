using Tarnwick.Inspect.Guide;

namespace Utilities.Tests.Inspector;

public sealed class GuideTests : InspectorTest
{
    public GuideTests() => Page = Duvokit_Documentation.Inspect;

    [Theory]
    [InlineData("Quaternion", "Edit", "bool Edit(this DuvoLabel label, ref int value, minInclusive, maxInclusive);")]
    [InlineData("Makes sure", "New Line", "T Nl();")]
    [InlineData("sprite", "Draw", "bool Draw(this icon duvoIcon);")]
    public void A_search_leads_to_an_entry_and_its_functions(string words, string entry, string function)
    {
        Tap("Serch Duvokit Guide");
        World.Run(0.1);
        World.Type(words);
        World.Run(0.5);
        Assert.DoesNotContain(Lines, line => line.StartsWith("Overview"));

        Tap(entry, function);
        World.Run(0.1);
        Assert.Contains(Lines, line => line.StartsWith("Returns") || line.Contains("can work as"));
    }

    [Fact]
    public void Every_entry_draws_its_demonstration()
    {
        for (var entry = 0; entry < 14; entry++)
        {
            using var world = new World();
            Preferences.SetInt("duvo/Col/dvFnkInd", entry);
            var window = new duvo.GameView.Window(2.5f);
            world.Root.AddChild(new GuiPage(() => window.Render(this)));
            Log.Received += line => Assert.Fail(line.ToString());
            world.Run(0.1);
            Assert.Contains("Duvokit Guide->", world.GuiLines()[0]);
            Assert.True(world.GuiLines().Count > 1, world.GuiLines()[0]);
        }
    }
}
