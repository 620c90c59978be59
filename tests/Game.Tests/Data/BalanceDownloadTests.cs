using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

public sealed class BalanceDownloadTests : IDisposable
{
    private const string Hash = """200 {"hash":"h1","name":"Spring"}""";
    private const string NewHash = """200 {"hash":"h2","name":"Summer"}""";
    private const string Credential = "c2VjcmV0";

    private static readonly Dictionary<string, string> TablesByField = new()
    {
        ["GeneralSettings"] = "generalSettings",
        ["Startups"] = "jobs",
        ["CharLevel"] = "level",
        ["Features"] = "skills",
        ["Goals"] = "quest",
        ["TutorQuest"] = "tutorial_quest",
        ["RespectBoosters"] = "respectBooster",
        ["StatBoosters"] = "booster",
        ["Stories"] = "stories",
        ["InvestGoals"] = "invests",
        ["PremiumBoosters"] = "premium_booster",
        ["IAPCryptals"] = "iap",
        ["IAPMoney"] = "iapCoins",
        ["IAPOffers"] = "active_in_shop",
        ["AdOffers"] = "offer",
        ["Cohorts"] = "cohort",
        ["Drone"] = "drone",
        ["Achievements"] = "achievements",
    };

    private readonly ScriptedServer _server = new(Hash, TablesWithPrice(7), Hash);

    public void Dispose() => _server.Dispose();

    [Fact]
    public void The_game_starts_on_the_servers_tables_and_fetches_them_once()
    {
        using var game = Start();
        Assert.Equal(7, PriceIn(game));
        Assert.Equal("Spring", Const.PlayerPrefs.BalanceName.GetValue());
        Assert.Equal(["POST /api/v2/balance/android/hash", "POST /api/v2/balance/android"], _server.Requests.Select(Address));
        Assert.All(_server.Requests, request => Assert.Contains($"Authorization: Basic {Credential}\n", request.Head));
        Assert.DoesNotContain(game.Logged, entry => entry.Message.Contains(Credential));
        Assert.All(TablesByField.Values, table => Assert.True(File.Exists(Path.Combine(game.DataFolder, "Data", table + ".json"))));

        StartAgain(game);
        Assert.Equal(7, PriceIn(game));
        Assert.Equal(3, _server.Requests.Count);
    }

    [Fact]
    public void A_failed_hash_request_keeps_the_game_on_the_shipped_tables()
    {
        using var game = Start().ExpectError("Requesting balance failed").ExpectError("AuthFail");
        _server.AnswerFromNowOn("401 ");
        StartAgain(game);
        Assert.Equal(ShippedPrice, PriceIn(game));
        Assert.Equal("Fallback balance", Const.PlayerPrefs.BalanceName.GetValue());

        _server.AnswerFromNowOn(NewHash);
        StartAgain(game);
        Assert.Equal(ShippedPrice, PriceIn(game));
        Assert.Equal(4, _server.Requests.Count);
    }

    [Fact]
    public void Missing_and_damaged_tables_are_replaced_by_older_and_shipped_ones()
    {
        using var game = Start().ExpectError("Downloading respectBooster failed").ExpectError("Downloading drone failed")
            .ExpectError("Downloading skills failed").ExpectError("Downloading level failed, so the old one stays: All rows")
            .ExpectError("downloaded drone.json is of no use").ExpectError("downloaded skills.json is of no use");
        _server.AnswerFromNowOn(NewHash, TablesWithPrice(8, balance =>
        {
            balance["RespectBoosters"] = null;
            balance["Drone"] = "<html>";
            balance["CharLevel"] = new JArray();
            balance["Features"] = null;
        }));
        File.WriteAllText(Path.Combine(game.DataFolder, "Data", "drone.json"), "[{");
        File.WriteAllText(Path.Combine(game.DataFolder, "Data", "skills.json"), "[]");
        StartAgain(game);

        Assert.Equal(7, PriceIn(game));
        Assert.Equal("Summer", Const.PlayerPrefs.BalanceName.GetValue());
        Assert.NotEmpty(game.Tables.DronePrototype.Data);
        Assert.NotEmpty(game.Tables.SkillsPrototype.Data);
        Assert.NotEmpty(game.Tables.LevelsPrototype.Data);
    }

    [Fact]
    public void A_download_that_breaks_off_is_not_used_but_repeated()
    {
        using var game = Start().ExpectError("Data");
        var folder = Path.Combine(game.DataFolder, "Data");
        game.Close();
        Directory.Move(folder, folder + " elsewhere");
        File.WriteAllText(folder, "No folder can be here.");
        _server.AnswerFromNowOn(NewHash, TablesWithPrice(8));
        StartAgain(game);
        Assert.Equal(ShippedPrice, PriceIn(game));

        File.Delete(folder);
        _server.AnswerFromNowOn(NewHash, TablesWithPrice(8));
        StartAgain(game);
        Assert.Equal(8, PriceIn(game));
    }

    [Fact]
    public void A_game_that_is_left_during_the_download_keeps_its_save()
    {
        using var game = Start();
        game.Money.Set(1234);
        game.Close();
        var save = game.ReadSave();

        _server.AnswerFromNowOn("stall");
        game.Relaunch().Run(1);
        game.StayAway(TimeSpan.FromHours(3));
        game.Run(1);
        game.Close();
        Assert.Equal(save, game.ReadSave());
    }

    [Theory]
    [InlineData("")]
    [InlineData("http://example.com")]
    public void Without_a_safe_address_the_game_starts_as_if_the_download_were_off(string address)
    {
        using var game = TestGame.Start(SetupFor(address)).ExpectError("give BalanceServer an https Url");
        Assert.Equal(ShippedPrice, PriceIn(game));
        Assert.Single(game.Errors);
    }

    private static int ShippedPrice { get; } = (int)JArray.Parse(TestTables.Shipped("respectBooster")).Last!["RBCost"]!;

    private static int PriceIn(TestGame game) => game.Tables.RespectBoostersPrototype.Data.Values.Last().RBCost;

    private static string Address(ScriptedServer.Request request) => request.Head[..request.Head.IndexOf(" HTTP")];

    private static string TablesWithPrice(int price, Action<JObject>? change = null)
    {
        var balance = new JObject(TablesByField.Select(entry => new JProperty(entry.Key, JArray.Parse(TestTables.Shipped(entry.Value)))));
        balance["RespectBoosters"]!.Last!["RBCost"] = price;
        change?.Invoke(balance);
        return $"200 {balance}";
    }

    private static TestSetup SetupFor(string address) => new()
    {
        Config = new()
        {
            CheckDataAtStart = false,
            DownloadBalance = true,
            BalanceServer = new() { Url = address, Credential = Credential },
        },
    };

    private TestGame Start()
    {
        var game = TestGame.Loading(SetupFor(_server.Url));
        Play(game);
        return game;
    }

    private void StartAgain(TestGame game) => Play(game.Relaunch());

    private void Play(TestGame game)
    {
        _server.PlayUntil(game.World, () => game.Tables.LoadingState == LoadingState.Loaded, timeOutSeconds: 10);
        game.FinishStartUp();
    }
}
