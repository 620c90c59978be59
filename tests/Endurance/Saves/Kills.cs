/*
 * Checks that a game survives being killed at any moment with little loss. Run prepares the
 * folders of a late and a new game and reuses them for all kills, so each round continues from
 * what the previous one left on disk. PlayAndKill launches the program on such a folder, lets Play
 * click in it unless the kill falls into the start, and then examines exit code, log and save.
 * MeasureLoss compares the time of the last save with the time of the kill.
 */
using System.Diagnostics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Endurance.Saves;

/// <summary>Clicks at random in the real program and kills it, repeatedly, mostly with a late game and sometimes with a new one.</summary>
internal sealed class Kills : Trial
{
    /// <summary>
    /// Play can last longer than the loss allowed, so a kill after 13 seconds without any save in
    /// between breaks the limit.
    /// </summary>
    private const double MaxLostSeconds = 10, MaxPlaySeconds = 13;
    private const int KillsPerNewGameKill = 5;

    private enum Moment { InAutosave, InPlay, InClosingSave, InStartUp }

    /// <summary>
    /// A cycle of six, in which InPlay and InClosingSave come twice.
    /// </summary>
    private static readonly Moment[] Moments = [.. Enum.GetValues<Moment>(), Moment.InPlay, Moment.InClosingSave];

    public override int FullCount => 200;

    public override void Run(int count, int seed, Findings findings)
    {
        var now = new TestSetup { World = new() { StartTime = DateTime.UtcNow.AddMinutes(-1), TimeZone = TimeZoneInfo.Local } };
        using var late = LateGame.Start(now).Close();
        using var fresh = TestGame.Start(now).Close();
        var random = new Random(seed);
        for (var kill = 1; kill <= count; kill++)
        {
            // Every fifth kill hits the new game. As 5 and 6 have no common divisor, each place in
            // the cycle of moments meets both games within 30 kills.
            var game = kill % KillsPerNewGameKill == 0 ? fresh : late;
            var moment = Moments[(kill - 1) % Moments.Length];
            findings.Attempt($"kill {kill}, {moment}", () => PlayAndKill(game, moment, random, findings));
        }

        foreach (var game in (TestGame[])[late, fresh])
            findings.Attempt("the last start, which must not log errors", () => game.Restart().Dispose());
    }

    private static void PlayAndKill(TestGame game, Moment moment, Random random, Findings findings)
    {
        var before = Totals(game);
        var launched = DateTime.UtcNow;
        DateTime? started = null;
        DateTime killed;
        string log;
        using (var program = new RealProgram(game.DataFolder))
        {
            if (moment == Moment.InStartUp)
            {
                // Kills between 0 and 2 seconds after the launch. The start time remains null, so
                // no loss is measured.
                Thread.Sleep(TimeSpan.FromSeconds(2 * random.NextDouble()));
            }
            else
            {
                program.Await(() => program.LogText.Contains(GameApp.StartedMessage), "the first screen");
                started = DateTime.UtcNow;
                Play(program, game, moment, random);
            }

            program.Kill();
            killed = DateTime.UtcNow;
            program.Await(() => program.HasEnded, "its end");
            // 137 is 128 + 9, the exit code of a process ended by SIGKILL. With 0 the program had
            // closed by itself before the signal arrived.
            Require(program.ExitCode is 0 or 137, $"The program ended with {program.ExitCode}.\n{program.LogText}");
            findings.Count(program.ExitCode == 0 ? "runs that had closed before the signal came" : "kills");
            log = program.LogText;
        }

        findings.Count($"rounds {moment}");
        // For a missing file the write time is in the year 1601, so only a draft written since
        // this launch counts.
        if (File.GetLastWriteTimeUtc(game.SavePath + ".tmp") > launched) findings.Count("kills that left an incomplete save");
        Require(!log.Contains(" Error: "), log[Math.Max(0, log.IndexOf(" Error: "))..]);
        Require(!game.SetAside.Any(), "A file was set aside as damaged.");
        Require(Totals(game).Zip(before).All(pair => pair.First >= pair.Second), "The save is older than before.");
        if (started is not null) MeasureLoss(game, started.Value, killed, findings);
    }

    private static void Play(RealProgram program, TestGame game, Moment moment, Random random)
    {
        // A save is first written to a .tmp file, so killing the program as soon as one appears or
        // changes hits it in the middle of saving.
        using var drafts = new FileSystemWatcher(Path.GetDirectoryName(game.SavePath)!, "*.tmp");
        drafts.Created += (_, _) => program.Kill();
        drafts.Changed += (_, _) => program.Kill();
        drafts.EnableRaisingEvents = moment == Moment.InAutosave;

        // For an autosave the 13 seconds are only an upper limit, as the watcher normally ends the
        // play earlier.
        var seconds = moment switch
        {
            Moment.InAutosave => MaxPlaySeconds,
            Moment.InPlay => MaxPlaySeconds * random.NextDouble(),
            _ => 2 * random.NextDouble(),
        };
        var played = Stopwatch.StartNew();
        while (played.Elapsed.TotalSeconds < seconds && !program.HasEnded)
            program.Click(random.Next(RealProgram.Width), random.Next(RealProgram.Height));
        if (moment != Moment.InClosingSave) return;

        // Switched on only now, so that an autosave during play does not end the round before the
        // closing save.
        drafts.EnableRaisingEvents = true;
        program.AskToEnd();
        program.Await(() => program.HasEnded, "its end");
    }

    private static void MeasureLoss(TestGame game, DateTime started, DateTime killed, Findings findings)
    {
        var saved = File.GetLastWriteTimeUtc(game.SavePath);
        // A save from before this start does not count, as only play since the start can be lost.
        // Started at second 0, saved at 6 and killed at 13 gives 7 seconds lost.
        var keptUntil = saved > started ? saved : started;
        var lost = (killed - keptUntil).TotalSeconds;
        // A loss above the limit is accepted if the save leads back into a tutorial. It is counted
        // separately and kept out of the largest loss.
        if (lost > MaxLostSeconds && BeginsWithTutorial(game))
        {
            findings.Count("kills that cost a running tutorial");
            return;
        }

        findings.KeepLargest("seconds lost at most", lost);
        Require(lost <= MaxLostSeconds, $"{lost:0.0} seconds of play were lost.");
    }

    private static bool BeginsWithTutorial(TestGame game)
    {
        using var copy = TestGame.Start(new() { Save = game.ReadSave(), World = new() { StartTime = DateTime.UtcNow } });
        copy.Run(2);
        return copy.Get<ITutorialService>().TutorialIsRun;
    }

    // These values never decrease, so a lower one shows that the game was started from an older save or from none.
    private static double[] Totals(TestGame game)
    {
        var save = game.ReadSave();
        // The order must stay fixed, since PlayAndKill pairs the values from before and after by
        // position.
        return
        [
            JsonConvert.DeserializeObject<TimeSpan>(save["LifeCycleService/_totalPlayTime"]).TotalSeconds,
            (double)JToken.Parse(save["PlayerStatisticsService/_earnedForCareer"]),
        ];
    }
}
