using R3;

namespace Endurance.RandomPlay;

/// <summary>The monkey's actions: everything that a player or the computer can do to the game, each with its frequency.</summary>
internal sealed class Moves
{
    private static readonly string[] Phrases =
        ["Bob", " ", "Ёжик в тумане", "<b>{0}</b>", "\"\\", "👨‍👩‍👧", "e\u0301", "\n\t", new('W', 300)];

    // There the tables, the tutorials and the windows can be changed so that no game could go on.
    private static readonly string[] PowerfulPages =
        ["<Exit L Services>", "<Exit Utils>", "<Exit Tutorial>", "<Exit TutorialQuest>", "<Exit Localization>"];

    // With a short pause or none, the next action comes while the game still handles this one.
    private static readonly double[] Pauses = [0, 0, 0, 0.02, 0.05, 0.1, 0.2, 0.3, 0.4, 0.4, 0.6, 1];

    // After a longer pause, a click is meant for what the player sees now.
    private const double MaxSecondsBetweenTaps = 0.3;

    private readonly Playground _playground;
    private readonly (string Name, Action Make)[] _weightedMoves;
    private readonly Dictionary<string, int> _timesChosen = [];

    public Moves(Playground playground)
    {
        _playground = playground;
        (string Name, int Weight, Action Make)[] moves =
        [
            ("tap", 530, Tap),
            ("tap twice", 70, TapTwice),
            ("tap two controls", 50, TapTwoControls),
            ("tap and Escape", 20, TapAndEscape),
            ("tap on and on", 40, TapOnAndOn),
            ("tap anywhere", 40, TapAnywhere),
            ("hold", 25, Hold),
            ("drag", 50, Drag),
            ("wheel", 60, Wheel),
            ("type", 20, Type),
            ("Escape", 60, Escape),
            ("wait", 35, Wait),
            ("resize", 10, Resize),
            ("minimise", 15, Minimise),
            ("clock jump", 10, JumpClock),
            ("ruin", 2, Ruin),
            ("restart", 2, () => Restart(isKilled: false)),
            ("kill and restart", 3, () => Restart(isKilled: true)),
            ("use the panel", playground.HasPanel ? 300 : 0, UsePanel),
        ];
        _weightedMoves = [.. moves.SelectMany(move => Enumerable.Repeat((move.Name, move.Make), move.Weight))];
    }

    private World World => _playground.World;

    private Random Dice => _playground.Dice;

    /// <summary>Performs a random action and returns its name.</summary>
    public string MakeOne()
    {
        var (name, make) = Any(_weightedMoves);
        while (name.EndsWith("restart") && !_playground.MayRestart) (name, make) = Any(_weightedMoves);
        make();
        // The other moves play the game.
        if (Singleton.Get<OxaInspector>() is { ShowInspector: true }) Escape();
        World.Run(Any(Pauses), Time.MaxDeltaTime);
        if (World.IsQuitRequested && _playground.MayRestart) Restart(isKilled: false);
        return name;
    }

    private void Tap() => World.TapAt(Aim("tap"));

    private void TapTwice()
    {
        var point = Aim("tap twice");
        Click(point);
        World.Run(Dice.Next(12) * World.FrameSeconds);
        Click(point);
    }

    // Both targets are chosen before the first click, as by a player who clicks before the game has reacted.
    private void TapTwoControls()
    {
        var first = Aim("tap");
        var second = Aim("and at once");
        Click(first);
        Click(second);
        World.Step();
    }

    // A player who clicks on and on in one place means what was there at first. Whatever takes its place must sell nothing.
    private void TapOnAndOn()
    {
        var point = Aim("tap on and on");
        var prices = new HashSet<double>();
        using var purchases = _playground.Game.Crystals.Spent.Subscribe(price => prices.Add(price));
        for (var taps = Dice.Next(5, 20); taps > 0; taps--)
        {
            Click(point);
            World.Run(Dice.NextDouble() * MaxSecondsBetweenTaps);
        }

        if (prices.Count > 1) throw new FaultException($"Quick clicks in one place bought for {string.Join(" and ", prices)} crystals.");
    }

    private void TapAndEscape()
    {
        Click(Aim("tap with Escape"));
        World.Press(Key.Escape);
    }

    private void TapAnywhere() => World.TapAt(Noted("tap at", Anywhere()));

    private void Hold()
    {
        var point = Aim("hold");
        Pointer.Press(point);
        World.Run(Dice.NextDouble() * 2.5, Time.MaxDeltaTime);
        if (Dice.Next(4) == 0) Any<Action>([Escape, Minimise, Wheel, Resize])();
        Pointer.Release(point);
        World.Step();
    }

    private void Drag() => World.Drag(Aim("drag"), Noted("to", Anywhere()), frames: Dice.Next(1, 12));

    private void Wheel()
    {
        Pointer.Wheel(Noted("wheel at", Anywhere()), Noted("by", Dice.Next(-15, 12)));
        World.Step();
    }

    private void Type()
    {
        var field = Target.InReach(World).Find(target => target.Control.Get<TextField>() is { HasFocus: false });
        if (field is not null) World.TapAt(field.Point);
        World.Type(Noted("type", Any(Phrases)));
        if (Dice.Next(2) == 0) Keyboard.Press(Noted("with", Any([Key.Shift, Key.Control])));
        World.Press(Noted("press", Any(Enum.GetValues<Key>()[1..])));
        Keyboard.ReleaseAll();
    }

    private void Escape() => World.Press(Noted("press", Key.Escape));

    // Frames of half a second occur on a computer that is busy with something else.
    private void Wait() => World.Run(Noted("wait", Dice.Next(1, 12)), Any([Time.MaxDeltaTime, Time.MaxDeltaTime, 0.5]));

    private void Resize()
    {
        var pixels = Dice.Next(2) == 0 ? new Vector2(540, 960) : new Vector2(Dice.Next(200, 2600), Dice.Next(200, 1500));
        Screen.Resize(Noted("resize to", pixels));
        World.Step();
    }

    private void Minimise() => _playground.Game.StayAway(Noted("minimise for", AnySpan()));

    private void JumpClock() => World.PassTime(Noted("clock jumps by", AnySpan()));

    // Purchases in the test store are free, so without this the monkey would always have enough money.
    private void Ruin()
    {
        _playground.Note("ruin");
        if (_playground.Game.Get<ITutorialService>().TutorialIsRun) return;
        _playground.Game.Money.Set(0);
        _playground.Game.Crystals.Set(0);
        if (Dice.Next(4) == 0) _playground.Game.Player.Knowledge.Value = 0;
    }

    // A tutorial cannot continue when its window is closed or its target is gone, which no player can bring about.
    private void UsePanel()
    {
        if (_playground.Game.Get<ITutorialService>().TutorialIsRun) return;
        var presses = Noted("presses in the panel:", Dice.Next(1, 20));
        for (var press = 0; press < presses; press++) _playground.Game.UsePanel(Dice, PowerfulPages);
    }

    private void Restart(bool isKilled)
    {
        _playground.Relaunch(Noted(isKilled ? "kill, start after" : "close, start after", AnySpan()), isKilled);
        World.Run(Dice.Next(20) * World.FrameSeconds);
        if (Dice.Next(3) == 0) Any<Action>([Tap, Escape, Minimise, JumpClock, () => Restart(isKilled)])();
        _playground.Game.FinishStartUp();
    }

    /// <summary>Prefers controls that have seldom been chosen.</summary>
    private Vector2 Aim(string action)
    {
        var targets = Target.InReach(World);
        if (targets.Count == 0) return Noted($"{action} at", Anywhere());

        var drawn = Enumerable.Range(0, Dice.Next(1, 4)).Select(_ => Any(targets));
        var target = drawn.MinBy(candidate => _timesChosen.GetValueOrDefault(candidate.Path))!;
        _timesChosen[target.Path] = _timesChosen.GetValueOrDefault(target.Path) + 1;
        Noted(action, target.Path);
        return target.Point;
    }

    /// <summary>From a second to a month, with a logarithmic distribution. One in six is negative.</summary>
    private TimeSpan AnySpan() =>
        TimeSpan.FromSeconds((long)Math.Pow(TimeSpan.FromDays(31).TotalSeconds, Dice.NextDouble()) * (Dice.Next(6) == 0 ? -1 : 1));

    private Vector2 Anywhere() => new(Dice.Next(-20, (int)Screen.CanvasSize.X + 20), Dice.Next(-20, (int)Screen.CanvasSize.Y + 20));

    private T Any<T>(IReadOnlyList<T> choices) => choices[Dice.Next(choices.Count)];

    private T Noted<T>(string action, T value)
    {
        _playground.Note($"{action} {value}");
        return value;
    }

    private static void Click(Vector2 point)
    {
        Pointer.Press(point);
        Pointer.Release(point);
    }
}
