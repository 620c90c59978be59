using Game.Screens.Main.Popups;

namespace Endurance.RandomPlay;

/// <summary>A patient player who takes over from the monkey and must get back to a main screen on which everything works.</summary>
internal sealed class WayHome(Playground playground)
{
    private const int MostTries = 600;
    private const int TriesToLeaveOneWindow = 40;

    private TestGame Game => playground.Game;

    private ITutorialService Tutorials => Game.Get<ITutorialService>();

    private bool IsHome => Game.TopWindow == ViewType.MainMenuWindowView && !Tutorials.TutorialIsRun
        && Game.Windows is { IsIdle: true, AnyPendingPopups: false, AnySoftDelayTokensActive: false } && CareerButton is not null;

    private Target? CareerButton => Target.InReach(playground.World).Find(target => target.Control.Name == "Career");

    public void Go()
    {
        playground.Note("-- going home");
        // A tutorial or a popup that comes in between can spoil an errand, though not every time.
        for (var errand = 0; errand < 5; errand++)
        {
            Return();
            if (!OpensCareer()) continue;
            Return();
            if (!ShowsPopup()) continue;
            Return();
            return;
        }

        throw Stranded("The main screen does not answer");
    }

    private void Return()
    {
        var (window, triesHere) = (Game.TopWindow, 0);
        for (var tries = 0; !IsHome; tries++)
        {
            (window, triesHere) = (Game.TopWindow, Game.TopWindow == window ? triesHere + 1 : 0);
            var isLockedIn = triesHere == TriesToLeaveOneWindow && window != ViewType.MainMenuWindowView && !Tutorials.TutorialIsRun;
            if (isLockedIn || tries == MostTries) throw Stranded("There is no way on");

            TryToLeave(triesHere);
            Game.Run(0.7);
            playground.Check();
        }
    }

    /// <summary>First Escape and the close button, as anybody would; then whatever there is.</summary>
    private void TryToLeave(int triesHere)
    {
        var targets = Target.InReach(playground.World).FindAll(target => target.IsUsable);
        bool isLed = Tutorials.TutorialIsOverlaying, isOnMainScreen = Game.TopWindow == ViewType.MainMenuWindowView;
        if (isOnMainScreen && !Tutorials.TutorialIsRun) return;

        if (!isLed && !isOnMainScreen && triesHere % 2 == 0)
        {
            playground.Note("press Escape");
            playground.World.Press(Key.Escape);
        }
        else if (targets.Count > 0)
        {
            var close = triesHere < 10 ? targets.Find(target => target.Control.Name == "Close") : null;
            Tap(close ?? targets[playground.Dice.Next(targets.Count)]);
        }
    }

    private bool OpensCareer()
    {
        Tap(CareerButton!);
        return ComesOnTop(ViewType.CareerWindowView);
    }

    private bool ShowsPopup()
    {
        playground.Note("queue a popup");
        Game.Windows.QueuePopup(new WarningWindowView.Data { Header = "Popups", Text = "Still flowing." });
        return ComesOnTop(ViewType.WarningPopUp);
    }

    private bool ComesOnTop(ViewType window)
    {
        for (var tenths = 0; tenths < 20 && Game.TopWindow != window; tenths++) Game.Run(0.1);
        return Game.TopWindow == window;
    }

    private void Tap(Target target)
    {
        playground.Note($"tap {target.Path}");
        playground.World.TapAt(target.Point);
    }

    private FaultException Stranded(string fault) => new(
        $"{fault}: {Game.TopWindow} is on top, tutorial '{Tutorials.TutorialInProgress}', popups waiting: {Game.Windows.AnyPendingPopups},"
        + $" tokens held: {string.Join(", ", Game.Windows.HeldTokens)}."
        + $" In reach: {string.Join(", ", Target.InReach(playground.World).Select(target => target.Control.Name))}");
}
