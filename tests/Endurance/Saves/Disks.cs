/*
 * Mounts a small file system over the game's data folder, makes it full or read-only, and checks
 * that nothing is lost and the player is told once. Play writes the save and its backup before it
 * blocks the disk, then runs the real program and the test's own game on it. The action returned
 * by Fill or MakeReadOnly lifts the block, after which saving must work. Last, the real program
 * meets a failing sync or a locked preferences file.
 */
using Engine.Tests.Platform;

namespace Endurance.Saves;

/// <summary>
/// Plays on a real file system that is full or read-only, with an intact or a damaged save, until the disk works again. Then the real
/// program meets a smaller fault.
/// </summary>
internal sealed class Disks : SaveTrial
{
    private const int DiskBytes = 4 << 20;

    public override int FullCount => 24;

    protected override void RunRound(TestGame game, int seed, Findings findings)
    {
        var random = new Random(seed);
        var isFull = seed % 2 == 0;
        // The combinations repeat every six seeds: 2 gives a full disk and a spoilt entry, 3 a
        // read-only disk and an intact save, 4 a full disk and a cut file.
        var harm = (seed % 3) switch { 1 => Harm.Cut(Save, random), 2 => Harm.SpoilEntry(Save, random), _ => null };
        string description = $"{(isFull ? "full" : "read-only")} disk, {harm?.Kind ?? "intact save"}";
        findings.Count(description);

        if (!Tool.Succeeds("mount", "-t", "tmpfs", "-o", $"size={DiskBytes}", "tmpfs", game.DataFolder))
            throw new HostException("This trial mounts small disks of its own; run it under 'unshare --map-root-user --mount'.");
        try
        {
            findings.Attempt($"--seed {seed} --count 1, {description}", () => Play(game, harm, isFull, random));
        }
        finally
        {
            // A file that the game still holds open would make the unmounting fail as busy.
            game.Kill();
            Tool.Run("umount", game.DataFolder);
        }
    }

    private void Play(TestGame game, Harm? harm, bool isFull, Random random)
    {
        var file = harm?.Bytes ?? Harm.FileOf(Save);
        // The new mount hides what the folder held, so the path to the save is made again.
        Directory.CreateDirectory(Path.GetDirectoryName(game.SavePath)!);
        File.WriteAllBytes(game.SavePath, file);
        WriteBackup(game);
        // About half of the full disks have no byte left, the others up to 49,999.
        var repair = isFull ? Fill(game.DataFolder, leaving: random.Next(2) * random.Next(50_000)) : MakeReadOnly(game.DataFolder);
        RunRealProgram(game.DataFolder);

        Require(Possession.LostSince(Whole, game.FinishStartUp()) is [], "Something was lost.");

        // The trial's time passes faster than a worker thread writes.
        game.WriteSavesWithinTheFrame();
        game.StayAway(TimeSpan.Zero);
        var alerts = ReadAlerts(game);
        game.StayAway(TimeSpan.Zero);
        alerts.AddRange(ReadAlerts(game));
        var reason = isFull ? Texts.UiErrorDiskBody : Texts.UiErrorWriteBody;
        // The alerts of both absences are counted together, so a second failure must not repeat
        // the message.
        Require(alerts.Count(reason.Equals) == 1, "There is not exactly one alert that the game cannot be saved.");
        Require(IsSetAside(game, file) || File.ReadAllBytes(game.SavePath).SequenceEqual(file), "The old file has been touched.");

        repair();
        // The new name can come back from the restart only if it was written to the repaired disk.
        game.Get<IPlayerService>().Name = "Saved After All";
        Require(game.Restart().Get<IPlayerService>().Name == "Saved After All", "Nothing is saved when the disk works again.");
        Require(harm is null || IsSetAside(game, file), "The damaged file is gone.");

        if (isFull) RunWithoutSync(game);
        else RunWithoutPreferences(game);
    }

    private static void RunWithoutSync(TestGame game)
    {
        var last = File.ReadAllBytes(game.Close().SavePath);
        FailingCall.Sync.Run(() => RunRealProgram(game.DataFolder));
        Require(File.ReadAllBytes(game.SavePath).SequenceEqual(last), "A save that has not reached the disk replaces the last one.");
        var log = File.ReadAllText(Path.Combine(game.DataFolder, "log.txt"));
        Require(log.Contains("progress could not be saved"), "The program does not notice that its save has not reached the disk.");
    }

    private static void RunWithoutPreferences(TestGame game)
    {
        const string Key = "kept";
        Preferences.SetString(Key, "yes");
        var file = Path.Combine(game.Close().DataFolder, "preferences.json");
        // The file is locked while the program starts and released once its window shows. A
        // program that took it for empty could then overwrite it before it ends.
        using var reader = File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None);
        RunRealProgram(game.DataFolder, onceShown: reader.Dispose);
        Require(File.ReadAllText(file).Contains(Key), "Preferences that could not be read for a moment are gone.");
    }

    // The log cannot always be written, so only the window and the exit code can be checked.
    private static void RunRealProgram(string folder, Action? onceShown = null)
    {
        using var program = new RealProgram(folder);
        program.AwaitWindow();
        onceShown?.Invoke();
        Thread.Sleep(TimeSpan.FromSeconds(3));
        program.AskToEnd();
        program.Await(() => program.HasEnded, "its end");
        Require(program.ExitCode == 0, $"The program ended with {program.ExitCode}.");
    }

    private static Action Fill(string folder, int leaving)
    {
        var ballast = Path.Combine(folder, "ballast");
        // Real zeros are written, as a tmpfs gives no space to a file whose length is merely set.
        File.WriteAllBytes(ballast, new byte[new DriveInfo(folder).AvailableFreeSpace - leaving]);
        return () => File.Delete(ballast);
    }

    private static Action MakeReadOnly(string folder)
    {
        // With bind, the option applies to this mount point and not to the file system behind it.
        Tool.Run("mount", "-o", "remount,ro,bind", folder);
        return () => Tool.Run("mount", "-o", "remount,rw,bind", folder);
    }
}
