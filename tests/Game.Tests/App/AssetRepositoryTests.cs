namespace Game.Tests.App;

public sealed class AssetRepositoryTests : IDisposable
{
    private readonly World _world = new();
    private readonly List<string> _errors = [];

    public AssetRepositoryTests() => Log.Received += entry =>
    {
        if (entry.Level == LogLevel.Error) _errors.Add(entry.Message);
    };

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_loaded_picture_is_kept_and_a_missing_one_is_tried_again(bool releases)
    {
        ILoadingResourceRepository<int, Sprite> pictures = releases
            ? new AddressableLoadingResourceRepository<int, Sprite>(new AddressableService())
            : new LoadingResourceRepository<int, Sprite>();
        pictures.AddPath(1, "icons/coin");
        pictures.AddPath(2, "no/such/picture");

        Assert.Equal("icons/coin", Load(1)?.Name);
        Assert.Same(Load(1), Load(1));
        Assert.Null(Load(2));
        Assert.True(pictures.HasPrefab(1));
        Assert.False(pictures.HasPrefab(2));
        Assert.Contains("no/such/picture", Assert.Single(_errors));

        pictures.AddPath(2, "icons/car");
        Assert.NotNull(Load(2));
        pictures.UnloadPrefab(1);
        pictures.UnloadPrefab(2);
        Assert.Equal(!releases, pictures.HasPrefab(1));
        Assert.Equal(releases ? 0 : 2, AssetLoader.LoadedCount);

        Sprite? Load(int key)
        {
            var load = pictures.LoadPrefab(key);
            _world.RunUntil(() => load.IsCompleted);
            return load.Result;
        }
    }

    [Fact]
    public void The_routine_hands_out_a_picture_that_is_loaded_already_and_two_loads_at_once_are_both_released()
    {
        var pictures = new AddressableLoadingResourceRepository<string, Sprite>(new AddressableService());
        var received = new List<Sprite?>();
        pictures.AddPath("coin", "icons/coin");
        pictures.AddPath("missing", "no/such/picture");

        pictures.LoadPrefab("coin").Forget();
        Coro.Run(pictures.LoadPrefab("coin", received.Add));
        _world.Run(0.1);
        Coro.Run(pictures.LoadPrefab("coin", received.Add));
        Coro.Run(pictures.LoadPrefab("missing", received.Add));
        _world.Run(0.1);
        Assert.Equal(["icons/coin", "icons/coin", null], received.Select(picture => picture?.Name));

        pictures.UnloadPrefab("coin");
        Assert.Equal(0, AssetLoader.LoadedCount);
    }
}
