using System.Collections;

namespace Game.App.Routines;

/// <summary>Runs routines that continue when the object that started them is destroyed.</summary>
public interface ICoroutineService
{
    /// <summary>Runs the first step immediately.</summary>
    Coro Run(IEnumerator routine, Action? onComplete = null);
}

/// <inheritdoc cref="ICoroutineService"/>
public sealed partial class CoroutineService : ICoroutineService, IService, IInitializable
{
    private readonly List<Coro> _runningCoros = [];

    /// <summary>The service of the current world; it also exists in a world without a game.</summary>
    public static CoroutineService instance => World.Local<CoroBehaviour>().Service;

    public IReadOnlyList<Coro> Running => _runningCoros;

    public void Initialize() => World.Local<CoroBehaviour>().Service = this;

    public Coro Run(IEnumerator routine, Action? onComplete = null)
    {
        var coro = new Coro(routine, World.Local<CoroBehaviour>());
        _runningCoros.Add(coro);
        coro.Completed.Where(completed => completed).Subscribe(_ => _runningCoros.Remove(coro));
        coro.OnCompleted(() => Log.Guard(onComplete, coro));
        return coro;
    }

    private sealed class CoroBehaviour : Component
    {
        public CoroBehaviour() => World.Current.Root.AddChild(new GameObject("corocontroller").Add(this));

        public CoroutineService Service { get; set; } = new();
    }
}
