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
            game.Settle().Choose("Girl/Select", "Start");
        }
        else if (tutorial != Investments)
        {
            ApplyForNextJob();
        }

        Resume(tutorial);
    }

    /// <summary>Goes to where a tutorial that is due begins.</summary>
    public void Resume(string tutorial)
    {
        game.GoHome();
        if (tutorial == Investments) game.Choose("Goals", "InvestmentsTab");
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

    /// <summary>Plays the running tutorial until that step is shown.</summary>
    public void FollowUpTo(string step)
    {
        if (!Follow().Contains(step)) throw new InvalidOperationException($"The tutorial ended after {_lastStep}, without {step}.");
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

            if (game.World.FindAll("Close").Exists(game.World.CanReach)) game.Settle().Choose("Close");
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

    private void ApplyForNextJob()
    {
        var job = game.QualifyForNextJob();
        game.GoHome().Choose("Career").Run(2);
        game.Choose($"Job {job.ID}/Apply").Run(Patience);
    }
}
