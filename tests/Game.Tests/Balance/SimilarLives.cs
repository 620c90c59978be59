namespace Game.Tests.Balance;

/// <summary>
/// Three players with the same habits and different luck, who play at the same time. Tests judge the median, because a single player can
/// be lucky or unlucky after any change of the tables.
/// </summary>
internal sealed class SimilarLives(Habits habits)
{
    private readonly Task<Diary>[] _lives = [Begin(habits, seed: 1), Begin(habits, seed: 2), Begin(habits, seed: 3)];

    public IReadOnlyList<Diary> Diaries => [.. _lives.Select(life => life.Result)];

    public T Median<T>(Func<Diary, T> measure) => Diaries.Select(measure).Order().ElementAt(_lives.Length / 2);

    /// <summary>The habit that tells the players from the others, such as "without videos".</summary>
    public override string ToString() => habits.Name;

    private static Task<Diary> Begin(Habits habits, int seed) => Task.Factory.StartNew(
        () => SimulatedPlayer.Play(habits, seed: seed), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
}
