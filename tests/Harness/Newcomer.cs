using Game.Tutorial.Overlay;

namespace Harness;

/// <summary>A player who does as Aunt Hilda says: taps what is lit up or offered, and closes a window that she has left.</summary>
public sealed class Newcomer(TestGame game)
{
    private const double Patience = 4;
    private const string Investments = "invest_tutorial";

    private string? _lastStep;

    public ITutorialService Tutorials => game.Get<ITutorialService>();

    /// <summary>The overlay, while it waits for the player.</summary>
    public TutorialViewBase? View => game.World.Canvas.GetInChildren<TutorialViewBase>() is { IsListening: true } view ? view : null;

    /// <summary>Does what starts the tutorial. The years between two jobs are skipped.</summary>
    public void Reach(string tutorial)
    {
        if (tutorial == TutorialIds.Opening)
        {
            Tap("Girl/Select");
            Tap("Start");
        }
        else if (tutorial != Investments)
        {
            TakeNextJob();
        }

        Resume(tutorial);
    }

    /// <summary>Goes to where a tutorial that is due begins.</summary>
    public void Resume(string tutorial)
    {
        GoHome();
        if (tutorial == Investments)
        {
            Tap("Goals");
            Tap("InvestmentsTab");
        }

        game.RunUntil(() => Tutorials.TutorialInProgress == tutorial);
    }

    /// <summary>Plays the running tutorial to its end, stopping with the id of each step before it is answered.</summary>
    public IEnumerable<string> Follow()
    {
        while (AwaitStep() is { } step)
        {
            yield return step;
            Answer();
        }
    }

    /// <summary>The id of the next step that is shown, or null when the tutorial is over.</summary>
    public string? AwaitStep()
    {
        for (var closed = 0; closed < 6; closed++)
        {
            for (var end = Time.Elapsed + Patience; Time.Elapsed < end; game.Run(0.1))
            {
                if (!Tutorials.TutorialIsRun) return null;
                if (View is { } view) return _lastStep = view.Step!.Id;
            }

            if (game.World.FindAll("Close").Exists(game.World.CanReach)) Tap("Close");
            else if (game.TopWindow != ViewType.MainMenuWindowView) game.Escape();
        }

        throw new TimeoutException($"{Tutorials.TutorialInProgress} is stranded in {game.TopWindow} after the step {_lastStep}.");
    }

    public void Answer()
    {
        var view = View!;
        game.World.Tap(view.Offered!);
        game.RunUntil(() => view.IsDestroyed);
    }

    /// <summary>Closes windows and popups until the main screen is left, or a tutorial begins.</summary>
    public void GoHome()
    {
        for (var tries = 0; tries < 100 && !Tutorials.TutorialIsRun; tries++)
        {
            game.Run(1);
            if (game.TopWindow != ViewType.MainMenuWindowView) game.Escape();
            else if (!game.Windows.AnyPendingPopups) return;
        }
    }

    public void Tap(string path)
    {
        game.Settle().Tap(path);
        game.Settle();
    }

    private void TakeNextJob()
    {
        var (player, job) = (game.Get<IPlayerService>(), game.Get<IJobsService>().GetNextJob()!);
        player.AddKnowledge(Math.Max(0, job.RequiresKnowledge - player.Knowledge.Value));
        player.AddRespect((int)Math.Max(0, job.RequiresRespect - player.Respect.Value));
        GoHome();
        Tap("Career");
        game.Run(2);
        Tap($"Job {job.ID}/Apply");
        game.Run(Patience);
    }
}
