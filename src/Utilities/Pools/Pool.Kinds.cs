/*
 * Defines the kinds of pool, which differ in how CreateInternal builds an instance and in whether
 * spawning is limited. Generic calls CreateInternal only when it has no pooled instance left to
 * reuse. The limits apply to the TrySpawn methods of GenericWithLimit, not to its Spawn or
 * SetInstancesTotal.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

public static partial class Pool
{
    internal const string MissingPrefabKey = "noSmokePrefab";

    internal static T BuildTimed<T>(Func<T> prefab, string timerKey) where T : Component
    {
        // Runs until the method returns, so it covers both the prefab call and the first read of
        // GameObject.
        using var run = TwDebug.TimeProfiler.Instance["Pool Instancers"].Sum(timerKey).Start();
        var instance = prefab();
        _ = instance.GameObject; // The first read builds the component's objects, which is the work to be timed.
        return instance;
    }

    /// <summary>A pool whose <c>TrySpawn</c> builds at most <see cref="MaxInstances"/>.</summary>
    public abstract class GenericWithLimit<T> : Generic<T> where T : Component
    {
        public virtual int MaxInstances => 300;

        /// <summary>
        /// Pooled instances count as vacant: 75 of 300 in use gives 0.75. It falls below 0 when
        /// Spawn has gone past the limit.
        /// </summary>
        public virtual float VacancyPortion => (MaxInstances - Count) / (float)MaxInstances;

        public bool TrySpawn(Vector2 canvasPosition, [NotNullWhen(true)] out T? inst, GameObject? parent)
        {
            // Has to come first, as destroyed instances would still count towards the limit.
            DropDestroyed();
            // A pooled instance may be reused even at the limit. With 300 built and 299 in use the
            // call succeeds; with all 300 in use it gives null.
            var canReuse = TotalCount > Count;
            inst = canReuse || TotalCount < MaxInstances ? Spawn(parent, canvasPosition) : null;
            return inst is not null;
        }

        public virtual bool TrySpawnIfVisible(Vector2 canvasPosition, [NotNullWhen(true)] out T? inst, GameObject? parent)
        {
            inst = null;
            return TwPlexo.IsInCameraViewArea(canvasPosition) && TrySpawn(canvasPosition, out inst, parent);
        }
    }

    /// <summary>Builds its instances with <see cref="Prefab"/>, under <see cref="Parent"/>.</summary>
    public partial class WithPrefabAndRoot<T> : Generic<T> where T : Component
    {
        public GameObject? Parent { get; set; }

        public Func<T>? Prefab { get; set; }

        public T Spawn() => Spawn(Parent);

        public void SetInstancesTotal(int targetCount) => SetInstancesTotal(targetCount, Parent);

        public T? GetOrCreate(int index) => GetOrCreate(index, Parent);

        /// <summary>
        /// Has no limit, so it returns true or throws: without a Prefab it fails once no pooled
        /// instance is left.
        /// </summary>
        public bool TrySpawn(Vector2 canvasPosition, out T inst)
        {
            inst = Spawn(Parent, canvasPosition);
            return true;
        }

        public bool TrySpawnIfVisible(Vector2 canvasPosition, [NotNullWhen(true)] out T? inst)
        {
            // TrySpawn may not run below, and an out parameter must be set on each path.
            inst = null;
            if (Prefab is null) TwLog.ChillLogger.LogErrorOnce("No Prefab", MissingPrefabKey, Parent);
            // Without a Prefab this returns false even when pooled instances remain.
            return Prefab is not null && TwPlexo.IsInCameraViewArea(canvasPosition) && TrySpawn(canvasPosition, out inst);
        }

        protected override T CreateInternal() =>
            BuildTimed(Prefab ?? throw new InvalidOperationException($"{GetReadOnlyName()} needs a {nameof(Prefab)}"),
                GetType().ToString());
    }

    /// <summary>Builds its instances with their constructor.</summary>
    public class Precedural<T> : Generic<T> where T : Component, new()
    {
        protected override T CreateInternal() => new();
    }

    /// <summary>Builds a limited number of instances with their constructor.</summary>
    public class PreceduralWithLimits<T> : GenericWithLimit<T> where T : Component, new()
    {
        protected override T CreateInternal() => new();
    }
}
