/*
 * Brings the game back to the main screen by Escape, close buttons and random taps, then proves
 * that the screen reacts. Go needs a whole attempt to succeed: the career button opens its window
 * and a queued popup appears, with a Return before and after each. Return throws when it gets
 * nowhere, and Go throws after five failed attempts. Random taps use the playground's Dice, so the
 * way home also shifts the monkey's later choices.
 */
using Game.Screens.Main.Popups;

namespace Endurance.RandomPlay;

/// <summary>
/// Returns from any state to the main screen, as a player would, and checks that it works. Otherwise the player is stuck.
/// </summary>
internal sealed class WayHome(Playground playground)
{
    private const int MaxTries = 600;

    // Many levels at once, for which the panel can give the respect, have a window each.
    private readonly int _triesToLeaveOneWindow = playground.HasPanel ? 200 : 40;

    private TestGame Game => playground.Game;

    private ITutorialService Tutorials => Game.Get<ITutorialService>();

    /// <summary>
    /// OpensCareer relies on the last condition: Return ends only when the button can be hit.
    /// </summary>
    private bool IsHome => Game.TopWindow == ViewType.MainMenuWindowView && !Tutorials.TutorialIsRun
        && Game.Windows is { IsIdle: true, AnyPendingPopups: false, AnySoftDelayTokensActive: false } && CareerButton is not null;

    private Target? CareerButton => Target.InReach(playground.World).Find(target => target.Control.Name == "Career");

    public void Go()
    {
        playground.Note("-- going home");
        // A tutorial or a popup that opens meanwhile can make an attempt fail, but not every time.
        for (var attempt = 0; attempt < 5; attempt++)
        {
            Return();
            if (!OpensCareer()) continue;
            Return();
            if (!ShowsPopup()) continue;
            Return();
            return;
        }

        throw Stuck("The main screen does not react");
    }

    private void Return()
    {
        var window = Game.TopWindow;
        var triesHere = 0;
        for (var tries = 0; !IsHome; tries++)
        {
            // The count is already 1 on the first pass but restarts at 0 in a new window. With a
            // limit of 40, the first window gets 39 tries and a later one 40 before the throw.
            triesHere = Game.TopWindow == window ? triesHere + 1 : 0;
            window = Game.TopWindow;
            var isLockedIn = triesHere == _triesToLeaveOneWindow && window != ViewType.MainMenuWindowView && !Tutorials.TutorialIsRun;
            if (isLockedIn || tries == MaxTries) throw Stuck("There is no way out");

            TryToLeave(triesHere);
            Game.Run(0.7);
            // An error logged on the way is thrown here as itself, before it can end as a missing
            // way out.
            playground.Check();
        }
    }

    /// <summary>Tries Escape and the close button first, then any control.</summary>
    private void TryToLeave(int triesHere)
    {
        var targets = Target.InReach(playground.World).FindAll(target => target.IsUsable);
        var isTutorialOverlaying = Tutorials.TutorialIsOverlaying;
        var isOnMainScreen = Game.TopWindow == ViewType.MainMenuWindowView;
        // Nothing is pressed here; Return lets 0.7 seconds pass, in which waiting popups and
        // tokens can clear.
        if (isOnMainScreen && !Tutorials.TutorialIsRun) return;

        // In a window without a tutorial overlay, even tries press Escape. Odd ones tap the close
        // button up to try 9, and from try 11 any usable control, for windows that neither way
        // closes.
        if (!isTutorialOverlaying && !isOnMainScreen && triesHere % 2 == 0)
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
        Game.Windows.QueuePopup(new WarningWindowView.Data { Header = "Popups", Text = "Popups still open." });
        return ComesOnTop(ViewType.WarningPopUp);
    }

    private bool ComesOnTop(ViewType window)
    {
        // At most 20 steps of 0.1 seconds, so a window has 2 seconds of game time to appear.
        for (var tenths = 0; tenths < 20 && Game.TopWindow != window; tenths++) Game.Run(0.1);
        return Game.TopWindow == window;
    }

    private void Tap(Target target)
    {
        playground.Note($"tap {target.Path}");
        playground.World.TapAt(target.Point);
    }

    private FaultException Stuck(string fault) => new(
        $"{fault}: {Game.TopWindow} is on top, tutorial '{Tutorials.TutorialInProgress}', popups waiting: {Game.Windows.AnyPendingPopups},"
        + $" tokens held: {string.Join(", ", Game.Windows.HeldTokens)}."
        + $" In reach: {string.Join(", ", Target.InReach(playground.World).Select(target => target.Control.Name))}");
}
