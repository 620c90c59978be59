namespace Game.App.Examples;

/// <summary>A score that only grows: the smallest example of a service.</summary>
public interface IPlayerServiceExample : IService
{
    int Score { get; }

    /// <summary>The new score at each increase.</summary>
    Observable<int> ScoreStream { get; }

    ReadOnlyReactiveProperty<int> ScoreCell { get; }

    void AddScore();

    /// <summary>The store id of any product; empty when there is none.</summary>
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

    public void AddScore() => _scored.OnNext(++_score.Value);

    public string GetRandomName()
    {
        var products = resources.IapProductPrototype.Data.Values;
        return products.ElementAtOrDefault(Rng.Range(0, products.Count))?.Android_id ?? "";
    }
}
