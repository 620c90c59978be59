using System.Collections;

namespace Tarnwick.Utils;

public static partial class Singleton
{
    /// <summary>A component that is a service: enabling it registers it under its own type, destroying it removes it.</summary>
    public abstract partial class BehaniourBase : Component, ITwSingleton, IGotReadOnlyName, INeedAttention
    {
        private readonly HashSet<Type> _typesToRemove = [];
        private bool _afterEnableCalled;
        private Routine? _afterEnable;

        /// <summary>Which of two services of the same type survives, and which one is registered.</summary>
        public enum SingletonCollisionSolutionEnum { DestroyNew, DestroyPrevious, KeepBothAssignNew, KeepBothAssignOld }

        public virtual string InspectedCategory => Categories.DEFAULT;

        /// <summary>What happens when a service of the same type is already registered.</summary>
        protected virtual SingletonCollisionSolutionEnum SingletonCollisionSolution => SingletonCollisionSolutionEnum.DestroyNew;

        public virtual string GetReadOnlyName() =>
            GetType().Name.Replace("Singleton_", "").Replace("Pool_", "").AddSpacesInsteadOfCapitals();

        public virtual string? NeedAttention() => IsDestroyed ? "Game Object is destroyed" : null;

        /// <summary>Override it to call <see cref="RegisterServiceAs{T}"/>.</summary>
        protected virtual void OnRegisterServiceInterfaces() { }

        /// <summary>Called one frame after the registration.</summary>
        protected virtual void AfterEnable() { }

        protected virtual void OnBeforeOnDisableOrEnterPlayMode(bool afterEnableCalled) { }

        protected void RegisterServiceAs<T>() => Register(typeof(T));

        protected override void OnEnabled()
        {
            if (!ResolveCollision()) return;

            Log.Guard(OnRegisterServiceInterfaces, this);
            Register(GetType());
            _afterEnable = StartRoutine(AfterOneFrame());
        }

        protected override void OnDisabled()
        {
            _afterEnable?.Stop();
            Log.Guard(_afterEnableCalled, OnBeforeOnDisableOrEnterPlayMode, this);
            _afterEnableCalled = false;
        }

        protected override void OnDestroyed()
        {
            foreach (var type in _typesToRemove) Collector.TryRemove(this, type);
        }

        private void Register(Type type)
        {
            _typesToRemove.Add(type);
            Collector.RegisterService(this, type);
        }

        /// <summary>Returns true when this component is to be registered.</summary>
        private bool ResolveCollision()
        {
            if (Collector.Get(GetType()) is not BehaniourBase previous || previous == this) return true;
            if (previous.IsDestroyed || previous.GameObject.IsDestroyPending) return true;

            var solution = SingletonCollisionSolution;
            if (solution == SingletonCollisionSolutionEnum.DestroyNew) GameObject.Destroy();
            if (solution == SingletonCollisionSolutionEnum.DestroyPrevious) previous.GameObject.Destroy();
            return solution is SingletonCollisionSolutionEnum.DestroyPrevious or SingletonCollisionSolutionEnum.KeepBothAssignNew;
        }

        private IEnumerator AfterOneFrame()
        {
            yield return null;
            _afterEnableCalled = true;
            AfterEnable();
        }
    }
}
