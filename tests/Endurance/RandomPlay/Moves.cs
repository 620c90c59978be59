namespace Endurance.RandomPlay;

/// <summary>Everything that a hand or a computer can do to the game, and how often.</summary>
internal sealed class Moves
{
    private static readonly string[] Phrases =
        ["Bob", " ", "Ёжик в тумане", "<b>{0}</b>", "\"\\", "👨‍👩‍👧", "e\u0301", "\n\t", new('W', 300)];

    // No pause at all, or a few frames, lands the next action in the middle of whatever this one has started.
    private static readonly double[] Pauses = [0, 0, 0, 0.02, 0.05, 0.1, 0.2, 0.3, 0.4, 0.4, 0.6, 1];

    private readonly Playground _playground;
    private readonly (string Name, Action Make)[] _lots;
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
        ];
        _lots = [.. moves.SelectMany(move => Enumerable.Repeat((move.Name, move.Make), move.Weight))];
    }

    private World World => _playground.World;

    private Random Dice => _playground.Dice;

    /// <summary>Answers with the kind of the action.</summary>
    public string MakeOne()
    {
        var (name, make) = Any(_lots);
        while (name.EndsWith("restart") && !_playground.MayRestart) (name, make) = Any(_lots);
        make();
        World.Run(Any(Pauses), Time.MostDeltaTime);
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

    // Both are aimed at on the same picture, as by a hand that is quicker than the game.
    private void TapTwoControls()
    {
        var (first, second) = (Aim("tap"), Aim("and at once"));
        Click(first);
        Click(second);
        World.Step();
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
        World.Run(Dice.NextDouble() * 2.5, Time.MostDeltaTime);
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
        var field = Target.InReach(World).Find(target => target.Control.Get<TextField>() is { HasCaret: false });
        if (field is not null) World.TapAt(field.Point);
        World.Type(Noted("type", Any(Phrases)));
        if (Dice.Next(2) == 0) Keyboard.Press(Noted("with", Any([Key.Shift, Key.Control])));
        World.Press(Noted("press", Any(Enum.GetValues<Key>()[1..])));
        Keyboard.ReleaseAll();
    }

    private void Escape() => World.Press(Noted("press", Key.Escape));

    // Frames of half a second are those of a computer that is busy with something else.
    private void Wait() => World.Run(Noted("wait", Dice.Next(1, 12)), Any([Time.MostDeltaTime, Time.MostDeltaTime, 0.5]));

    private void Resize()
    {
        var pixels = Dice.Next(2) == 0 ? new Vector2(540, 960) : new Vector2(Dice.Next(200, 2600), Dice.Next(200, 1500));
        Screen.Resize(Noted("resize to", pixels));
        World.Step();
    }

    private void Minimise() => _playground.Game.StayAway(Noted("minimise for", AnySpan()));

    private void JumpClock() => World.PassTime(Noted("clock jumps by", AnySpan()));

    // The test store's free packs make any monkey rich, and it would never see a refusal.
    private void Ruin()
    {
        _playground.Note("ruin");
        if (_playground.Game.Get<ITutorialService>().TutorialIsRun) return;
        _playground.Game.Money.Set(0);
        _playground.Game.Crystals.Set(0);
        if (Dice.Next(4) == 0) _playground.Game.Player.Knowledge.Value = 0;
    }

    private void Restart(bool isKilled)
    {
        _playground.Relaunch(Noted(isKilled ? "kill, start after" : "close, start after", AnySpan()), isKilled);
        World.Run(Dice.Next(20) * World.FrameSeconds);
        if (Dice.Next(3) == 0) Any<Action>([Tap, Escape, Minimise, JumpClock, () => Restart(isKilled)])();
        _playground.Game.FinishStartUp();
    }

    /// <summary>Mostly a control that has seldom been chosen, so that the rare ones get their turn.</summary>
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

    /// <summary>From a second to a month, the short ones as often as the long; one in six goes backwards.</summary>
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
