/*
 * Draws the inspector pages and list rows of the pools and of the spawning services. The pool's
 * Inspect lists the instances in use; WithPrefabAndRoot adds its parent to that, and a service
 * shows its shared pool in a tab of its own page.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class Pool
{
    public abstract partial class Generic<T> : IDUVO, IDUVO_ListInspect
    {
        // Deleting is off: an instance that is only removed from the list would stay on the canvas for ever.
        private CollectionInspectorMeta ActiveMeta => field ??= CollectionInspectorMeta.Fixed("Active Instances");

        public virtual void Inspect()
        {
            ActiveMeta.Edit_List(_instances).Nl();
            if (TotalCount == 0) return;

            $"Capacity: {TotalCount}".DuvoLabel().Write();
            // Destroys the pooled instances along with those in use.
            if (Icon.Delete.Click("Destroy all").Nl()) ClearAll();
        }

        public virtual void InspectInList(ref int edited, int index)
        {
            if (Count > 0 && Icon.Clear.Click("Destroy all")) ClearAll();
            $"{Count}".DuvoLabel(60).Write();
            // The single | draws both controls on each pass; with || a click on the label would
            // skip the icon.
            if (GetReadOnlyName().DuvoLabel().ClickLabel() | Icon.Enter.Click()) edited = index;
        }
    }

    public partial class WithPrefabAndRoot<T>
    {
        public override void Inspect()
        {
            base.Inspect();
            // A property cannot be passed by ref, so a copy is edited and written back only on a
            // change.
            var parent = Parent;
            if (DuvoEditorOnly.IsEditing && "Parent".DuvoLabel(60).Edit(ref parent).Nl()) Parent = parent;
        }
    }
}

public abstract partial class PoolSingletonBase<T>
{
    private TabContext Tabs => field ??= new TabContext();

    public override void Inspect()
    {
        "Pool of {0}".F(typeof(T)).DuvoLabel(Styles.ListLabel).Write();
        // Spawns at the default position, under the same limits as any other call.
        if (Icon.Play.Click("Spawn one").Nl()) TrySpawn();

        // Has to be open before the tabs are added, and stays open until the method returns.
        using var tabs = Tabs.StartContext();
        AddTab("Prefabs", () =>
        {
            $"Prefabs: {Prefabs.Count}".DuvoLabel().Nl();
            $"Capacity: {TotalCount}/{MAX_INSTANCES}".DuvoLabel().Nl();
        });
        AddTab("Instance", Instances);
    }

    public override void InspectInList(ref int edited, int index)
    {
        if (InstancesCount > 0)
        {
            if (Icon.Clear.Click("Destroy all")) ClearAll();
            $"{InstancesCount}/{MAX_INSTANCES}".DuvoLabel(60).Write();
        }

        base.InspectInList(ref edited, index);
    }
}
