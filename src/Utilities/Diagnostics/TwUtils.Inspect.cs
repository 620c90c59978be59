/*
 * Builds the tools page, on which each section is drawn when it is entered. InspectAllUtils takes
 * the OpenSections object from World.Local, which remembers the open sections and the chosen
 * sprite between draws. The Data section has a context of its own, so that one of its parts can be
 * open inside it. The private methods each draw one section and apply changes at once.
 */
using Tarnwick.Inspect.Guide;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TwUtils
{
    private const string CacheFolder = "Cache";

    /// <summary>The page with all the library's tools.</summary>
    public static void InspectAllUtils()
    {
        var sections = World.Local<OpenSections>();
        // Has to be open before the first section check, and lasts until the page is finished.
        using var context = sections.Page.StartContext();
        if ("Singletons".DuvoLabel().IsEntered().Nl()) Singleton.Collector.Inspect();
        if ("DUVO Documentation".DuvoLabel().IsEntered().Nl()) Duvokit_Documentation.Inspect();
        if ("Data".DuvoLabel().IsEntered().Nl()) InspectData(sections.Data);
        "Logs".DuvoLabel().Enter_Inspect(TwLog.LogHandler).Nl();
        "Profiler".DuvoLabel().Enter_Inspect(TwDebug.TimeProfiler.Instance).Nl();
        if ("Time & Audio".DuvoLabel().IsEntered().Nl()) InspectTime();
        if ("Screen Shots".DuvoLabel().IsEntered().Nl()) ScreenShots.Nested_Inspect();
        if ("Texture Utils".DuvoLabel().IsEntered().Nl()) InspectTexture(ref sections.Sprite);
        if ("Debug".DuvoLabel().IsEntered().Nl()) TwDebug.Inspect();
    }

    private static void InspectTexture(ref Sprite? sprite)
    {
        // Outside the editor a warning replaces the whole section, and the chosen sprite is left
        // unchanged.
        if (!DuvoEditorOnly.IsEditing)
        {
            "Only in Editor".DuvoLabel().WriteWarning();
            return;
        }

        "Sprite".DuvoLabel().Edit(ref sprite).Nl();
        "Its pixels can be read after Graphics.Render has drawn it into a texture.".DuvoLabel().WriteHint();
        sprite?.Draw().Nl();
    }

    private static void InspectData(EnterExitContext sections)
    {
        using var context = sections.StartContext();
        if ("Cache".DuvoLabel().IsEntered().Nl()) InspectCaches();
        "Reflection".DuvoLabel().Enter_Inspect(World.Local<TwSharp.Reflector>()).Nl();
        // With a part open, the buttons and memory figures below are left out.
        if (sections.IsAnyEntered) return;

        if ("Player Data Folder".DuvoLabel().Click().Nl())
        {
            TwFile.Explorer.OpenPersistentFolder();
            SetCopyPasteBuffer(Device.DataFolder);
        }

        // Without a log file there is no button. The ! relies on the path having a parent folder.
        if (World.Current.Options.LogFile is { } log && "Log File".DuvoLabel(log).Click().Nl())
            TwFile.Explorer.OpenPath(Path.GetDirectoryName(log)!);

        // Describes the last garbage collection, so the three figures taken from it can be older
        // than the other two, which are read now.
        var memory = GC.GetGCMemoryInfo();
        WriteMemory("Managed heap", memory.TotalCommittedBytes);
        // Asks for no collection, which would be too slow for something that runs at each draw.
        WriteMemory("Managed memory in use", GC.GetTotalMemory(forceFullCollection: false));
        WriteMemory("Youngest generation", memory.GenerationInfo[0].SizeAfterBytes);
        WriteMemory("Whole program", Environment.WorkingSet);
        WriteMemory("Reserved but unused", memory.FragmentedBytes);
        if ("Unload Unused Assets".DuvoLabel().Click().Nl()) Graphics.UnloadUnusedPictures();
    }

    /// <summary>
    /// Fractions are cut off: 1,572,864 bytes are 1536 Kb, which is shown as 1 Mb.
    /// </summary>
    private static void WriteMemory(string label, long bytes) => $"{label}: {ToMegabytes(bytes)}".DuvoLabel().Nl();

    private static void InspectCaches()
    {
        var caches = TwFile.Explorer.GetFolderNamesFromPersistentFolder(CacheFolder);
        if ($"Clear Cache [{caches.Count}]".DuvoLabel("Delete all downloaded files?").ClickConfirm("clCach").Nl())
        {
            // An exception ends ForEach, so caches after the one that failed are kept.
            var areDeleted = Log.Guard(() => caches.ForEach(Delete));
            GameView.ShowNotification(areDeleted ? "Bundles were cleared" : "ERROR: Bundles are being used");
            // The list still names the folders just deleted, so its rows must not be drawn; the
            // next draw reads the names again.
            return;
        }

        foreach (var cache in caches)
        {
            // The full path serves the file explorer and the clipboard, whereas Delete takes one
            // relative to the persistent folder.
            var path = Path.Combine(Device.DataFolder, CacheFolder, cache);
            // The cache's name makes the confirmation key different for each row, so that a
            // question belongs to one cache.
            if (Icon.Delete.ClickConfirm("clCach" + cache, $"Delete {cache}?"))
                GameView.ShowNotification(Log.Guard(() => Delete(cache)) ? "Bundle was cleared" : "ERROR: Bundle is being used");
            if (Icon.Folder.Click("Open the folder")) TwFile.Explorer.OpenPath(path);
            if (Icon.Copy.Click("Copy the path")) SetCopyPasteBuffer(path);
            cache.DuvoLabel(path).Nl();
        }

        static void Delete(string cache) =>
            TwFile.Delete.InPersistentFolder.DeleteDirectory(Path.Combine(CacheFolder, cache), deleteSubdirectories: true);
    }

    private static void InspectTime()
    {
        var longestStep = Time.LongestStep;
        // Zero and negative input is dropped, and the next draw shows the current value again.
        if ("Maximum delta time".DuvoLabel().EditDelayed(ref longestStep).Nl() && longestStep > 0) Time.LongestStep = longestStep;

        WriteTime("Game time", Time.Elapsed);
        WriteTime("Audio time", AudioSource.AudioTime);
        WriteTime("Unscaled time", Time.UnscaledElapsed);
        "AudioSource.PlayScheduled starts a clip at a point of the audio time.".DuvoLabel().WriteHint();
        "AudioClip.Length is the duration of a clip, with the end of its last note.".DuvoLabel().WriteHint();
        $"Frames: {Time.FrameCount}".DuvoLabel().Nl();

        var scale = Time.Scale;
        if ("Time scale".DuvoLabel().Edit(ref scale, 0, 4)) Time.Scale = scale;
        // An edited float may miss 1 by a tiny amount, so an exact comparison could leave the
        // button visible.
        if (!Mathf.Approximately(Time.Scale, 1) && Icon.Refresh.Click("Back to 1")) Time.Scale = 1;
        // Ends the row here, because neither the scale field nor the optional button does so.
        Nl();

        WriteTime("Frame", Time.DeltaTime);
        WriteTime("Since the start", Time.RealTime);

        var rate = Time.TargetFrameRate;
        // As with the longest step, values of 0 or less are not applied.
        if ("Frame-Rate".DuvoLabel().Edit(ref rate).Nl() && rate > 0) Time.TargetFrameRate = rate;
    }

    private static void WriteTime(string label, double seconds) => $"{label}: {seconds.SecondsToReadableString()}".DuvoLabel().Nl();

    private sealed class OpenSections
    {
        /// <summary>
        /// A field, not a property, because InspectAllUtils passes it by ref and the edit is
        /// written straight into it.
        /// </summary>
        public Sprite? Sprite;

        public EnterExitContext Page { get; } = new("inspEnt");

        public EnterExitContext Data { get; } = new("inspEntDta");
    }
}
