using System.Collections;

namespace Tarnwick.Utils;

/// <summary>Keeps components for reuse: an instance is either in use and active, or pooled and switched off.</summary>
public static partial class Pool
{
    /// <summary>The base of all pools.</summary>
    public abstract class Base : IGotCount
    {
        /// <summary>The instances in use.</summary>
        public abstract int Count { get; }

        public int GetCount() => Count;
    }

    /// <summary>Enumerates the instances in use. Those that were destroyed elsewhere are dropped, never handed out.</summary>
    public abstract partial class Generic<T> : Base, IGotReadOnlyName, IEnumerable<T> where T : Component
    {
        private readonly List<T> _pool = [];
        private readonly List<T> _instances = [];

        public override int Count => _instances.Count;

        public int TotalCount => _instances.Count + _pool.Count;

        public T? this[int index] => _instances.TryGet(index);

        public T Spawn(GameObject? parent) => Spawn(parent, null);

        /// <summary>Returning an instance that is pooled already changes nothing.</summary>
        public void ReturnToPool(T effect)
        {
            _instances.Remove(effect);
            if (IsUsable(effect) && _pool.AddIfNew(effect)) effect.Active = false;
        }

        public void SetInstancesTotal(int targetCount, GameObject? parent)
        {
            DropDestroyed();
            while (Count > Math.Max(targetCount, 0)) ReturnToPool(_instances[^1]);
            while (Count < targetCount) Spawn(parent);
        }

        /// <summary>The instance in use at that position, after spawning those that are missing; null for a negative one.</summary>
        public T? GetOrCreate(int index, GameObject? parent)
        {
            DropDestroyed();
            if (index >= Count) SetInstancesTotal(index + 1, parent);
            return this[index];
        }

        public void ClearAll()
        {
            foreach (var instance in _pool.Concat(_instances)) instance.GameObject.Destroy();
            _pool.Clear();
            _instances.Clear();
        }

        public string GetReadOnlyName() => "Pool of {0}".F(typeof(T));

        public IEnumerator<T> GetEnumerator() => _instances.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        protected abstract T CreateInternal();

        protected virtual void OnInstanciated(T instance) { }

        protected internal T Spawn(GameObject? parent, Vector2? canvasPosition)
        {
            DropDestroyed();
            var instance = _pool.TryTake(0) ?? Create(parent);
            _instances.Add(instance);
            instance.Active = true;
            if (canvasPosition is { } position) instance.GameObject.CanvasPosition = position;
            OnInstanciated(instance);
            return instance;
        }

        protected internal void DropDestroyed()
        {
            _pool.RemoveAll(static instance => !IsUsable(instance));
            _instances.RemoveAll(static instance => !IsUsable(instance));
        }

        private static bool IsUsable(T instance) => instance is { IsDestroyed: false, GameObject.IsDestroyPending: false };

        private T Create(GameObject? parent)
        {
            var instance = CreateInternal();
            instance.Name += $" ({TotalCount + 1})";
            instance.GameObject.SetParent(parent);
            return instance;
        }
    }
}
