namespace Game.DevPanel.Examples;

/// <summary>The smallest service there is, as a pattern for new ones: a score that only grows.</summary>
public interface IPlayerServiceExample : IService
{
    int Score { get; }

    /// <summary>The new score at each increase.</summary>
    Observable<int> ScoreStream { get; }

    ReadOnlyReactiveProperty<int> ScoreCell { get; }

    void AddScore();
}

/// <inheritdoc cref="IPlayerServiceExample"/>
public sealed class PlayerServiceExampleExample : IPlayerServiceExample
{
    private readonly ReactiveProperty<int> _score = new();

    public int Score => _score.Value;

    public Observable<int> ScoreStream => _score.Skip(1);

    public ReadOnlyReactiveProperty<int> ScoreCell => _score;

    public void AddScore() => _score.Value++;
}
