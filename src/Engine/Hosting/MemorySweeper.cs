namespace Engine.Hosting;

/// <summary>Gives back the memory that the start and newly opened windows have left lying, while the player's hands rest.</summary>
internal sealed class MemorySweeper
{
    // Compacting the heap costs a few frames, so it waits until there is enough to gain.
    private const long BytesBetweenCompactions = 32 << 20;
    private static readonly TimeSpan Lull = TimeSpan.FromSeconds(3);

    private long _allocatedAtCompaction;
    private int _collections;

    public void SweepIfDue(TimeSpan sinceLastEvent)
    {
        if (sinceLastEvent < Lull || GC.CollectionCount(0) == _collections) return;
        if (GC.GetTotalAllocatedBytes() - _allocatedAtCompaction > BytesBetweenCompactions)
        {
            _allocatedAtCompaction = GC.GetTotalAllocatedBytes();
            ForgetHiddenMeshes();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        }

        _collections = GC.CollectionCount(0);
        Task.Run(ProcessTuning.GiveBackFreeMemory);
    }

    // Closed windows are kept for their next opening, and their meshes are the larger half of them.
    private static void ForgetHiddenMeshes()
    {
        foreach (var graphic in World.Current.Root.GetAllInChildren<Graphic>(includeInactive: true))
        {
            if (!graphic.GameObject.IsActiveInHierarchy) graphic.ForgetMesh();
        }
    }
}
