namespace Game.App.Examples;

/// <summary>A minimal example of a service: a score that can only increase.</summary>
public interface IPlayerServiceExample : IService
{
    int Score { get; }

    /// <summary>Emits the new score after each increase.</summary>
    Observable<int> ScoreStream { get; }

    ReadOnlyReactiveProperty<int> ScoreCell { get; }

    void AddScore();

    /// <summary>The store id of a random product; empty when there are no products.</summary>
    string GetRandomName();
}

/// <inheritdoc cref="IPlayerServiceExample"/>
public sealed class PlayerServiceExampleExample(ResourceService resources) : IPlayerServiceExample
{
    private readonly ReactiveProperty<int> _score = new();
    private readonly Subject<int> _scored = new();

    public int Score => _score.Value;

    public Observable<int> ScoreStream => _scored;

    public ReadOnlyReactiveProperty<int> ScoreCell => _score;

    public void AddScore()
    {
        _score.Value++;
        _scored.OnNext(_score.Value);
    }

    public string GetRandomName()
    {
        var products = resources.IapProductPrototype.Data.Values;
        return products.ElementAtOrDefault(Rng.Range(0, products.Count))?.Android_id ?? "";
    }
}
