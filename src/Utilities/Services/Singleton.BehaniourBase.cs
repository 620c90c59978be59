using System.Collections;

namespace Tarnwick.Utils;

public static partial class Singleton
{
    /// <summary>A component that is a service: registered under its own type from its enabling until its destruction.</summary>
    public abstract class BehaniourBase : Component, ITwSingleton, IGotReadOnlyName, INeedAttention
    {
        private readonly HashSet<Type> _typesToRemove = [];
        private bool _afterEnableCalled;
        private Routine? _afterEnable;

        /// <summary>Which of two services of one type lives on, and which of them is found.</summary>
        public enum SingletonCollisionSolutionEnum { DestroyNew, DestroyPrevious, KeepBothAssignNew, KeepBothAssignOld }

        public virtual string InspectedCategory => Categories.DEFAULT;

        /// <summary>What happens when a live service of the same type is there already.</summary>
        protected virtual SingletonCollisionSolutionEnum SingletonCollisionSolution => SingletonCollisionSolutionEnum.DestroyNew;

        public virtual string GetReadOnlyName() =>
            GetType().Name.Replace("Singleton_", "").Replace("Pool_", "").AddSpacesInsteadOfCapitals();

        public virtual string? NeedAttention() => IsDestroyed ? "Game Object is destroyed" : null;

        /// <summary>The place to call <see cref="RegisterServiceAs{T}"/>.</summary>
        protected virtual void OnRegisterServiceInterfaces() { }

        /// <summary>One frame after the registration.</summary>
        protected virtual void AfterEnable() { }

        protected virtual void OnBeforeOnDisableOrEnterPlayMode(bool afterEnableCalled) { }

        protected void RegisterServiceAs<T>() => Register(typeof(T));

        protected override void OnEnabled()
        {
            if (!SettleCollision()) return;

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

        /// <summary>True when this component is to be the service.</summary>
        private bool SettleCollision()
        {
            if (Collector.Get(GetType()) is not BehaniourBase { IsDestroyed: false } previous || previous == this) return true;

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
