namespace Game.App.Examples;

/// <summary>A score that only grows: the smallest example of a service.</summary>
public interface IPlayerServiceExample : IService
{
    int Score { get; }

    Observable<int> ScoreStream { get; }

    ReadOnlyReactiveProperty<int> ScoreCell { get; }

    void AddScore();

    /// <summary>The store id of any product; empty when there is none.</summary>
    string GetRandomName();
}

