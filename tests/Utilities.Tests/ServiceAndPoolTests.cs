/*
 * Checks the registry of services and the pools that create, lend and take back instances. A
 * service registers itself when shown, and its policy decides what happens if another already
 * serves. Pools hand out returned instances before making new ones and refuse beyond their limit.
 * Sparks is both at once: a service whose counts are static, so they outlive a single object and
 * have to survive a refused second one. Destruction and enabling partly wait for the world to
 * advance, which is why some tests step it before looking.
 */
using static Tarnwick.Utils.Singleton.BehaniourBase;

namespace Utilities.Tests;

public sealed class ServiceAndPoolTests : WorldTest
{
    [Fact]
    public void A_missing_service_is_reported_once_and_a_failing_caller_falls_back()
    {
        Assert.False(Singleton.Try<string>(_ => { }));
        // Repeated to show that the second miss adds no further error.
        Assert.False(Singleton.Try<string>(_ => { }));
        Assert.Equal(["Service String is missing"], Errors);

        Singleton.Collector.RegisterService("here");
        // Removing an object that is not registered must leave the registered string in place, as
        // the next line needs it.
        Singleton.Collector.TryRemove("other");
        Assert.Equal(4, Singleton.TryGetValue((string text) => text.Length));
        Assert.Equal(["here"], Singleton.GetAll<IComparable>());

        var failed = false;
        // The exception does not reach the caller: the fallback runs and the result is false, just
        // as for a missing service.
        Assert.False(Singleton.Try<string>(_ => throw new IOException(), () => failed = true));
        Assert.True(failed);
    }

    /// <summary>
    /// Only DestroyNew and DestroyPrevious remove an object. With the two KeepBoth policies both
    /// stay alive, and the policy merely picks the one that serves.
    /// </summary>
    [Theory]
    [InlineData(SingletonCollisionSolutionEnum.DestroyNew, false, false, true)]
    [InlineData(SingletonCollisionSolutionEnum.DestroyPrevious, true, true, false)]
    [InlineData(SingletonCollisionSolutionEnum.KeepBothAssignNew, true, false, false)]
    [InlineData(SingletonCollisionSolutionEnum.KeepBothAssignOld, false, false, false)]
    public void A_second_service_is_treated_by_its_policy(SingletonCollisionSolutionEnum policy, bool newServes, bool oldGone, bool newGone)
    {
        var old = Show(new Service(policy));
        var fresh = Show(new Service(policy));
        // Showing a service does not run AfterEnable at once; that waits for the world to run.
        Assert.False(old.IsReady);
        World.Run(0.1);

        Assert.Same(newServes ? fresh : old, Singleton.Get<Service>());
        // The interface must follow the same winner as the class, or callers would reach two
        // different services.
        Assert.Same(Singleton.Get<Service>(), Singleton.Get<INeedAttention>());
        Assert.Equal(oldGone, old.IsDestroyed);
        Assert.Equal(newGone, fresh.IsDestroyed);
        // A newcomer that does not get to serve is never made ready, even if it is kept alive.
        Assert.Equal(newServes, fresh.IsReady);
    }

    /// <summary>
    /// DestroyNew would refuse the newcomer if the old service still counted. One already marked
    /// for destruction must therefore give way within the same frame.
    /// </summary>
    [Fact]
    public void A_service_can_be_replaced_in_the_frame_that_destroys_it()
    {
        var old = Show(new Service(SingletonCollisionSolutionEnum.DestroyNew));
        old.GameObject.Destroy();
        var fresh = Show(new Service(SingletonCollisionSolutionEnum.DestroyNew));
        World.Run(0.1);
        Assert.Same(fresh, Singleton.Get<Service>());
        Assert.Equal((true, false), (old.IsDestroyed, fresh.IsDestroyed));
    }

    [Fact]
    public void A_pool_reuses_its_instances_but_never_twice_and_never_a_destroyed_one()
    {
        var pool = new Pool.WithPrefabAndRoot<Group> { Parent = World.Canvas, Prefab = () => new Group() };
        var third = pool.GetOrCreate(2)!;
        var first = pool[0]!;
        var second = pool[1]!;
        pool.SetInstancesTotal(0);
        // Already returned by the line above. Were it stored twice, the same instance could later
        // be handed out for two places.
        pool.ReturnToPool(first);
        Assert.False(first.Active);

        second.GameObject.Destroy();
        pool.SetInstancesTotal(3);
        Assert.Equal([third, first], pool.Take(2));
        // Second was destroyed while in the pool, so the third place has to be filled by an
        // instance not seen before.
        Assert.DoesNotContain(pool[2]!, new[] { first, second, third });
        Assert.True(first.GameObject.IsActiveInHierarchy);

        third.GameObject.Destroy();
        // Destroying third removes it from the front of the list, so first moves up to index 0.
        Assert.Same(first, pool.GetOrCreate(0));
        Assert.Null(pool.GetOrCreate(-1));
    }

    /// <summary>
    /// With a limit of 2, the refused spawn off the screen must not use up a place, and the third
    /// one fails. Returning an instance frees a place and supplies the object for the next spawn,
    /// moved to its new spot.
    /// </summary>
    [Fact]
    public void A_limited_pool_spawns_nothing_beyond_its_limit_or_off_the_screen()
    {
        var pool = new Pair();
        var spot = new Vector2(100, 200);
        Assert.False(pool.TrySpawnIfVisible(-spot, out _, World.Canvas));
        Assert.True(pool.TrySpawn(default, out var first, World.Canvas));
        Assert.True(pool.TrySpawn(default, out _, World.Canvas));
        Assert.False(pool.TrySpawn(spot, out _, World.Canvas));

        pool.ReturnToPool(first);
        Assert.True(pool.TrySpawnIfVisible(spot, out var reused, World.Canvas));
        Assert.Same(first, reused);
        Assert.Equal(spot, reused.GameObject.CanvasPosition);
    }

    [Fact]
    public void A_pool_service_is_capped_and_emptied_when_disabled()
    {
        var sparks = Show(new Sparks { Prefabs = [() => new Group()] });
        Assert.Equal(50, Enumerable.Range(0, 60).Count(_ => sparks.TrySpawn()));

        // Instances are returned while sparks is being enumerated, so the enumeration has to
        // withstand changes to the pool.
        foreach (var spark in sparks) Sparks.ReturnToPool(spark);
        Assert.Equal(0, Sparks.InstancesCount);
        // Returned instances leave InstancesCount but stay in TotalCount, ready for reuse.
        Assert.Equal(50, Sparks.TotalCount);

        // Disabling must remove the children as well, including those that were waiting in the
        // pool.
        sparks.Active = false;
        World.Step();
        Assert.False(sparks.CanSpawn());
        Assert.Empty(sparks.GameObject.Children);
    }

    [Fact]
    public void A_refused_second_pool_service_leaves_the_instances_of_the_first()
    {
        var sparks = Show(new Sparks { Prefabs = [() => new Group()] });
        sparks.TrySpawn();

        // It shares the static counts with the first, so its own destruction must not clear them.
        var refused = Show(new Sparks());
        World.Step();

        Assert.Equal((true, 1), (refused.IsDestroyed, Sparks.InstancesCount));
        Assert.Single(sparks.GameObject.Children);
    }

    [Fact]
    public void Instances_that_were_destroyed_elsewhere_do_not_count_towards_the_limit()
    {
        var sparks = Show(new Sparks { Prefabs = [() => new Group()] });
        while (sparks.CanSpawn()) sparks.TrySpawn();

        // This bypasses the pool while it is full. The next spawn has to drop the dead instances
        // before it checks the limit, which leaves a count of 1.
        sparks.GameObject.DestroyChildren();

        Assert.True(sparks.TrySpawn());
        Assert.Equal(1, Sparks.InstancesCount);
    }

    [Fact]
    public void A_pool_without_a_prefab_spawns_nothing()
    {
        var pool = new Pool.WithPrefabAndRoot<Group>();
        Assert.False(pool.TrySpawnIfVisible(default, out _));
        Assert.Equal(["No Prefab"], Errors);

        pool.Prefab = () => new Group();
        pool.Parent = World.Canvas;
        // One unit beyond the left edge is enough to be refused.
        Assert.False(pool.TrySpawnIfVisible(new Vector2(-1, 0), out _));
        Assert.True(pool.TrySpawnIfVisible(new Vector2(5, 7), out var shown));
        Assert.Equal((new Vector2(5, 7), 1), (shown.GameObject.CanvasPosition, pool.Count));
    }

    private sealed class Service(SingletonCollisionSolutionEnum policy) : Singleton.BehaniourBase
    {
        public bool IsReady { get; private set; }

        protected override SingletonCollisionSolutionEnum SingletonCollisionSolution => policy;

        protected override void OnRegisterServiceInterfaces() => RegisterServiceAs<INeedAttention>();

        /// <summary>
        /// Lets the tests see whether the object was accepted as the service.
        /// </summary>
        protected override void AfterEnable() => IsReady = true;
    }

    private sealed class Pair : Pool.PreceduralWithLimits<Group>
    {
        public override int MaxInstances => 2;
    }

    /// <summary>
    /// Sets no limit of its own; the cap of 50 seen above comes from the base class.
    /// </summary>
    private sealed class Sparks : PoolSingletonBase<Group>;
}
