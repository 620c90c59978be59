namespace Engine.Hosting;

/// <summary>Frees memory that the start and newly opened windows no longer need, at moments without input.</summary>
internal sealed class MemorySweeper
{
    // Compacting the heap takes as long as a few frames, so it waits until there is enough to free.
    private const long BytesBetweenCompactions = 32 << 20;
    private static readonly TimeSpan RequiredIdleTime = TimeSpan.FromSeconds(3);

    private long _allocatedAtCompaction;
    private int _collections;

    public void SweepIfDue(TimeSpan sinceLastEvent, SoundOutput? sound)
    {
        if (sinceLastEvent < RequiredIdleTime || GC.CollectionCount(0) == _collections) return;
        if (GC.GetTotalAllocatedBytes() - _allocatedAtCompaction > BytesBetweenCompactions)
        {
            _allocatedAtCompaction = GC.GetTotalAllocatedBytes();
            ReleaseHiddenMeshes();
            sound?.PrepareForPause();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        }

        _collections = GC.CollectionCount(0);
        Task.Run(ProcessTuning.ReturnFreeMemory);
    }

    // Closed game windows are kept for the next time they are opened. More than half of their memory is in meshes.
    private static void ReleaseHiddenMeshes()
    {
        foreach (var graphic in World.Current.Root.GetAllInChildren<Graphic>(includeInactive: true))
        {
            if (!graphic.GameObject.IsActiveInHierarchy) graphic.ReleaseMesh();
        }
    }
}
