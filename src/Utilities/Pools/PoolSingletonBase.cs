/*
 * Spawns effects for a service from a pool that the services of one T share. A request goes
 * through CanSpawn, which checks the service, its prefabs and the limit, and then through Spawn,
 * which names this service as the Spawner before asking the pool for an instance. Only when
 * nothing can be reused does the pool call back into BuildNext, which takes the next prefab.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>A service that spawns a limited number of effects below its own object, building them with its prefabs in turn.</summary>
public abstract partial class PoolSingletonBase<T> : Singleton.BehaniourBase, IEnumerable<T>, IGotCount where T : Component
{
    /// <summary>
    /// Belongs to this service, although the instances are shared. It moves only when an instance
    /// is built, not when one is reused.
    /// </summary>
    private int _lastInstancePrefab;

    public static int InstancesCount => Instances.Count;

    public static int TotalCount => Instances.TotalCount;

    public List<Func<T>> Prefabs { get; init; } = [];

    public override string InspectedCategory => Singleton.Categories.POOL;

    public virtual float VacancyPortion => (MAX_INSTANCES - InstancesCount) / (float)MAX_INSTANCES;

    protected virtual int MAX_INSTANCES => 50;

    private static SharedPool Instances => World.Local<SharedPool>();

    public static void ReturnToPool(T effect) => Instances.ReturnToPool(effect);

    public int GetCount() => InstancesCount;

    public void ClearAll() => Instances.ClearAll();

    /// <summary>
    /// An inactive service returns before the prefab check and so logs nothing. Destroyed instances
    /// are dropped before the limit is compared with the number in use.
    /// </summary>
    public bool CanSpawn()
    {
        if (!GameObject.IsActiveInHierarchy) return false;
        if (Prefabs.Count == 0) TwLog.ChillLogger.LogErrorOnce("No Prefabs", Pool.MissingPrefabKey, this);
        Instances.DropDestroyed();
        return Prefabs.Count > 0 && InstancesCount < MAX_INSTANCES;
    }

    public bool CanSpawnIfVisible(Vector2 canvasPosition) => TwPlexo.IsInCameraViewArea(canvasPosition) && CanSpawn();

    public bool TrySpawn(Vector2 canvasPosition, [NotNullWhen(true)] out T? inst)
    {
        inst = CanSpawn() ? Spawn(canvasPosition) : null;
        return inst is not null;
    }

    public bool TrySpawn(Vector2 canvasPosition = default, Action<T>? onInstanciate = null)
    {
        if (!TrySpawn(canvasPosition, out var instance)) return false;

        // Runs after OnInstanciated, for reused instances too.
        if (onInstanciate is not null) Log.Guard(instance, onInstanciate, this);
        return true;
    }

    public bool TrySpawnIfVisible(Vector2 canvasPosition, [NotNullWhen(true)] out T? inst)
    {
        inst = CanSpawnIfVisible(canvasPosition) ? Spawn(canvasPosition) : null;
        return inst is not null;
    }

    public bool TrySpawnIfVisible(Vector2 canvasPosition, Action<T>? onInstanciate = null) =>
        TwPlexo.IsInCameraViewArea(canvasPosition) && TrySpawn(canvasPosition, onInstanciate);

    /// <summary>Enumerates from last to first, so that a loop may return the current instance to the pool.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        for (var i = InstancesCount - 1; i >= 0; i--)
        {
            // The loop body may remove more than the current instance; an index that is then past
            // the end gives null and is skipped.
            if (Instances[i] is { } instance) yield return instance;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected virtual void OnInstanciated(T instance) { }

    // A second service of the type, which was refused, shares the instances with the registered one.
    protected override void OnBeforeOnDisableOrEnterPlayMode(bool afterEnableCalled)
    {
        if (Singleton.Collector.Get(GetType()) == this) ClearAll();
    }

    private T Spawn(Vector2 canvasPosition)
    {
        // Must precede the call to the pool, whose CreateInternal reads it.
        Instances.Spawner = this;
        // The parent is set only on a newly built instance; a reused one stays under the service
        // that built it.
        var instance = Instances.Spawn(GameObject, canvasPosition);
        instance.GameObject.SendToBack();
        OnInstanciated(instance);
        return instance;
    }

    private T BuildNext()
    {
        // Steps before it reads: three prefabs are used in the order 1, 2, 0. The list must not be
        // empty, which CanSpawn has checked.
        _lastInstancePrefab = (_lastInstancePrefab + 1) % Prefabs.Count;
        return Pool.BuildTimed(Prefabs[_lastInstancePrefab], typeof(T).Name);
    }

    private sealed class SharedPool : Pool.Generic<T>
    {
        public PoolSingletonBase<T>? Spawner { get; set; }

        protected override T CreateInternal() => Spawner!.BuildNext();
    }
}
