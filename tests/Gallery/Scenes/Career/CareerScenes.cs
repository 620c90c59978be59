/*
 * Shows the career window early and late in the game. The first scene opens it on the base state
 * and then applies, buys and runs out of money; the second raises skills, crystals and job before
 * opening it, and opens it again for a later job.
 */
using Game.Screens.Main.Career;

namespace Gallery.Scenes.Career;

/// <summary>The career window of a new player.</summary>
internal sealed class CareerScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("the first job unfolds", () => Game.Tap("Apply"), 1.2),
        new("hold to buy", Learn),
        new("the money runs out", () => Game.Money.Set(0), 2.5),
    ];

    protected override void Build()
    {
        base.Build();
        Game.Open(new CareerWindowView.Data(), clearStack: true).Run(1);
    }

    private void Learn()
    {
        Game.Money.Set(1280);
        Game.Step(2);
        // Buying is done by holding a button for the given number of seconds, one skill after
        // another, so the money must be set beforehand.
        foreach (var (skill, seconds) in new[] { (1, 2.0), (2, 1.0), (3, 1.15) })
            World.Hold(Game.Find($"Skill {skill}/Buy").CanvasRect.Centre, seconds);
    }
}

/// <summary>The career window with the third job, and then with the last one and a huge amount of money.</summary>
internal sealed class CareerLateScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("multiply", () => Game.Tap("Skill 11/Multiply")),
        new("the highest job", () => Open(job: 14, coins: 1e15)),
    ];

    protected override void Build()
    {
        base.Build();
        var skills = Game.Skills;
        // A skill stops at its count or at its maximum, whichever comes first, so "7" gets at most
        // eight upgrades.
        foreach (var (skill, levels) in new[] { ("6", 99), ("7", 8), ("11", 99), ("12", 6), ("13", 3) })
            for (var level = 0; level < levels && !skills.IsSkillMaxed(skill); level++) skills.UpgradeSkill(skill);
        Game.Crystals.Set(31);
        Open(job: 3, coins: 900);
    }

    /// <summary>
    /// Runs in Build and again in the last step, so the window already open is hidden and settled
    /// before a new one opens for the new job.
    /// </summary>
    private void Open(int job, double coins)
    {
        Advance(job, attire: 2, ride: 1, house: 1, coins);
        Game.Windows.Hide(ViewType.CareerWindowView);
        Game.Settle().Open(new CareerWindowView.Data(), clearStack: true).Run(1);
    }
}
