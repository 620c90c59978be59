/*
 * Request starts a task for a new key and lists the raster as pending. BeginFrame later receives
 * finished tasks, uploads their pixels as textures and records each raster as the newest of its
 * picture. It has to be called repeatedly, because nothing else empties the pending list. A
 * raster's LastUse is compared with the time of the current frame, and Sweep releases those that
 * were not touched in it, once they exceed a pixel budget or an age.
 */
namespace Engine.Drawing.Rendering;

/// <summary>Rasterises drawings on worker threads and caches the results until they have not been shown for a while.</summary>
internal sealed class RasterCache(Func<PixelBlock, Texture> upload) : IDisposable
{
    private const long SweepMilliseconds = 1000;
    private const long UnusedMilliseconds = 120_000;
    private const int UnusedScreenfuls = 4;

    // Leaves one core free for the main thread.
    private static readonly TaskFactory Workers = CreateWorkers(Math.Max(1, Environment.ProcessorCount - 1));

    // A downloaded drawing can take long, and must not hold up the game's own.
    private static readonly TaskFactory ForeignWorker = CreateWorkers(1);

    /// <summary>
    /// Holds pending and ready rasters alike, so a second request for the same key gets the same
    /// raster and starts no further work.
    /// </summary>
    private readonly Dictionary<RasterKey, Raster> _rasters = [];
    /// <summary>
    /// The raster that finished last for each picture, which need not be the one requested last.
    /// </summary>
    private readonly Dictionary<(Sprite, bool), Raster> _newest = [];
    private readonly List<Raster> _pending = [];
    private readonly List<Raster> _unused = [];
    private long _now, _lastSweep;

    /// <summary>For taking pictures: rasters of a similar size are not accepted.</summary>
    public bool RequiresExactSizes { get; set; }

    public bool IsIdle => _pending.Count == 0;

    public Raster Request(RasterKey key)
    {
        if (_rasters.TryGetValue(key, out var raster)) return raster;
        raster = new Raster(key) { Work = Start(key.Sprite.Drawing!, key), LastUse = _now };
        _rasters[key] = raster;
        _pending.Add(raster);
        return raster;
    }

    /// <summary>The most recent raster of the same picture, whatever its size.</summary>
    public Raster? AnyReady(RasterKey key) => _newest.GetValueOrDefault((key.Sprite, key.IsTrimmed));

    public void Touch(Raster raster) => raster.LastUse = _now;

    /// <param name="now">In milliseconds.</param>
    public void BeginFrame(long now, int screenPixels)
    {
        // Sweeps before the clock moves on: what the last frame touched still has LastUse equal to
        // _now and is spared.
        if (_now - _lastSweep >= SweepMilliseconds) Sweep(screenPixels * UnusedScreenfuls);
        _now = now;
        // Runs backwards so that RemoveAt does not shift entries still to be visited.
        for (var index = _pending.Count - 1; index >= 0; index--)
        {
            if (_pending[index].Work!.IsCompleted && Receive(_pending[index])) _pending.RemoveAt(index);
        }
    }

    public void WaitForWorkers()
    {
        // Waiting on the handle does not throw if the task failed, as Task.Wait would; Receive
        // deals with the failure. The rasters stay pending until the next BeginFrame.
        foreach (var raster in _pending) ((IAsyncResult)raster.Work!).AsyncWaitHandle.WaitOne();
    }

    /// <summary>Frees what the last frame did not show.</summary>
    public void ReleaseUnused() => Sweep(unusedPixelBudget: 0);

    /// <summary>Frees all textures.</summary>
    public void Dispose()
    {
        foreach (var raster in _rasters.Values) raster.Texture?.Dispose();
    }

    private static TaskFactory CreateWorkers(int count) =>
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, count).ConcurrentScheduler);

    private static Task<PixelBlock> Start(SvgDrawing drawing, RasterKey key) =>
        (drawing.IsForeign ? ForeignWorker : Workers).StartNew(() => drawing.Rasterise(key.Width, key.Height, key.IsTrimmed));

    /// <summary>
    /// Returns false if the raster has to stay pending because its placeholder is now being
    /// rasterised.
    /// </summary>
    private bool Receive(Raster raster)
    {
        var key = raster.Key;
        var work = raster.Work!;
        if (work.Exception?.InnerException is { } failure)
        {
            Log.ErrorOnce(failure.Message);
            // The placeholder is tried once, at the same size. If it fails too, the raster becomes
            // ready without a texture, which prevents endless retries.
            if (!raster.IsPlaceholder && Sprite.Missing.Drawing is { } placeholder)
            {
                raster.Work = Start(placeholder, key);
                raster.IsPlaceholder = true;
                return false;
            }
        }
        else
        {
            // The task has completed, so Result does not block here.
            using var block = work.Result;
            raster.Area = block.Area;
            raster.IsOpaque = block.IsOpaque;
            if (!block.Area.IsEmpty) raster.Texture = upload(block);
        }

        raster.Work = null;
        _newest[(key.Sprite, key.IsTrimmed)] = raster;
        return true;
    }

    private void Sweep(int unusedPixelBudget)
    {
        _lastSweep = _now;
        foreach (var raster in _rasters.Values)
        {
            // Rasters still being worked on are not ready and therefore stay.
            if (raster.IsReady && raster.LastUse < _now) _unused.Add(raster);
        }

        // Most recently used first, so that the oldest are the ones to exceed the budget.
        _unused.Sort(static (one, other) => other.LastUse.CompareTo(one.LastUse));
        foreach (var raster in _unused)
        {
            // The budget never recovers: with 8 million pixels, unused rasters of 5, 4 and 1
            // million leave 3, -1 and -2, so the last two are released.
            unusedPixelBudget -= raster.Area.Size;
            if (unusedPixelBudget < 0 || _now - raster.LastUse > UnusedMilliseconds) Release(raster);
        }

        _unused.Clear();
    }

    private void Release(Raster raster)
    {
        // Tells holders of this raster, such as RasterChoice, to drop it.
        raster.IsReleased = true;
        raster.Texture?.Dispose();
        _rasters.Remove(raster.Key);
        // A different raster may be the newest by now, and its entry has to stay.
        if (AnyReady(raster.Key) == raster) _newest.Remove((raster.Key.Sprite, raster.Key.IsTrimmed));
    }
}
