namespace Harness;

/// <summary>Presses and types anything in the developer panel.</summary>
public static class RandomPanelUse
{
    // On these pages a save or a table can be made unusable on purpose.
    private static readonly string[] Harmful = ["Services->Save service", "Services->Resource service", "Services->Localization service"];
    private static readonly PageIcon[] Ways = [PageIcon.Enter, PageIcon.Exit, PageIcon.List];
    private static readonly string[] Texts = ["1", "-5", "1e300", "x", "", " "];

    /// <summary>Uses one control, and opens the panel first if it is closed.</summary>
    /// <param name="onlyRead">Pages on which it changes nothing and only goes on to others, by a part of a line.</param>
    public static void UsePanel(this TestGame game, Random random, params string[] onlyRead)
    {
        game.World.Enter();
        if (Singleton.Get<OxaInspector>() is not { ShowInspector: true })
        {
            game.Step(2);
            game.Tap("Inspector");
            game.Step(2);
        }

        var mayChange = !game.World.GuiLines().Exists(line => Harmful.Concat(onlyRead).Any(line.Contains));
        string?[] pictures = mayChange ? [null] : [.. Ways.Select(way => way.GetIcon()!.Name)];
        var controls = pictures.SelectMany(game.World.FindGuiPictures).ToList();
        // It would be another game.
        controls.RemoveAll(control => control.Tooltip == "Reset the game?");
        if (controls.Count == 0) return;

        game.World.TapGui(controls[random.Next(controls.Count)].Button);
        game.Step(3);
        if (mayChange && random.Next(4) == 0) game.World.Type(Texts[random.Next(Texts.Length)]);
    }
}
