using Game.Screens.Main.LevelUp;
using Game.Screens.Main.PlayerLevel;

namespace Game.Tests.Screens.Career;

public sealed class LevelWindowTests : IDisposable
{
    private readonly TestGame _game = TestGame.Playing(TestSetup.WithRows("level", """
        {"ID": "1", "Level": 1, "CharLevelReq": 0, "PotMaxHealth": 100, "PotMaxHappiness": 100, "HappinessDeclineRate": 0.0139},
        {"ID": "2", "Level": 2, "CharLevelReq": 10, "PotMaxHealth": 115, "PotMaxHappiness": 115, "HappinessDeclineRate": 0.0161},
        {"ID": "3", "Level": 3, "CharLevelReq": 45, "PotMaxHealth": 130, "PotMaxHappiness": 130, "HappinessDeclineRate": 0.0184}
        """) with { Settings = new() { [Const.Settings.Default.DefaultHappiness] = 70 } });

    private string ShownLevel =>
        _game.Window<LevelUpWindowView>().GameObject.Descendants().First(part => part.Name == "Level").Get<Label>()!.Text;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Two_levels_at_once_are_taken_and_paid_one_popup_after_the_other()
    {
        var crystals = _game.Crystals.Value;
        _game.Player.AddRespect((int)_game.Player.LevelsData.GetRequiredRespectByLevel(3));

        foreach (var level in (int[])[2, 3])
        {
            _game.AwaitWindow(ViewType.LevelUpWindowView);
            Assert.Equal($"{level - 1}", ShownLevel);
            _game.Run(3);
            crystals += _game.Player.CryptalsPerLevel;
            Assert.Equal($"{level}", ShownLevel);
            Assert.Equal(level, _game.Player.Level.CurrentValue);
            Assert.Equal(crystals, _game.Crystals.Value);
            _game.Tap("Close");
            Assert.Equal(ViewType.MainMenuWindowView, _game.Settle().TopWindow);
        }
    }

    [Fact]
    public void A_failing_level_up_still_shows_a_window_that_can_be_closed()
    {
        _game.ExpectError("No level today");
        _game.Open(new LevelUpWindowView.Data { OnShow = () => throw new InvalidOperationException("No level today") });
        Assert.Contains($"+{_game.Player.CryptalsPerLevel}", _game.ShownTexts());
        _game.Tap("Close");
        Assert.Equal(ViewType.MainMenuWindowView, _game.Settle().TopWindow);
    }

    [Fact]
    public void The_level_window_follows_the_player_on_both_tabs_and_leads_home()
    {
        _game.Open(new PlayerLevelWindowView.Data(), clearStack: true).Player.AddRespect(4);
        Assert.Contains($"4/{_game.Player.NextLevelPrototype!.CharLevelReq}", _game.Settle().ShownTexts());
        Assert.Equal(["0%/h", "−10%/h", "−10%/h"], Rates());
        _game.AddBooster(BoosterType.Happiness, 0.1);
        _game.Run(6);
        Assert.Equal(["0%/h", "+62%/h", "+53%/h"], Rates());

        _game.Tap("StatisticsTab");
        _game.Settle().Get<IPlayerStatisticsService>().SpentForCars.Set(2450);
        _game.Get<IPlayerStatisticsService>().EarnedForCareer.Set(900);
        _game.Player.Knowledge.Value = 30;
        var shown = _game.Settle().ShownTexts().ToHashSet();
        Assert.Subset(shown, new HashSet<string> { $"−{2450.ToReadableString()}", "+900", "30", "4", Texts.PlayerLevelCurrentLevel.F(1) });

        _game.ReachLevel(_game.Player.LevelsData.MaxLevel);
        _game.Player.SecondJobReached.Set(false);
        _game.Tap("LevelTab");
        _game.Settle();
        Assert.All(["NextLevel", "Level/Note", "Level/Rate", "Statistics"], path => Assert.False(_game.Shows(path)));
        Assert.Equal(ViewType.MainMenuWindowView, _game.Escape().TopWindow);
    }

    private IEnumerable<string> Rates() =>
        _game.World.FindAll("Level/Rate").Select(rate => rate.GetInChildren<Label>()!.Text);
}
