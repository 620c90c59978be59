/*
 * Covers buying in the shop and the posts about things the player owns. The shop scene goes
 * through the tabs and buys a sofa, whose post then appears without a further tap; the post scene
 * opens such windows directly for three kinds of item.
 */
using Game.Screens.Main.Post;
using Game.Screens.Main.Shop;

namespace Gallery.Scenes.Career;

/// <summary>The three tabs of the shop, and a purchase until the next item is unlocked.</summary>
internal sealed class ShopScene : MainScreenScene
{
    /// <summary>
    /// The purchase has to follow the visit to the last tab, where the sofa is tapped. The post
    /// step has no action and just gives the window 4.5 seconds before Close is tapped.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("houses", () => Game.Tap("Houses"), 1.5),
        new("rides", () => Game.Tap("Rides"), 1.5),
        new("the photo is taken", () => Game.Tap("respectbooster.it.sofa/Buy"), 0.4),
        new("the post", () => { }, 4.5),
        new("the ladder grows", () => Game.Tap("Close"), 1.6),
    ];

    protected override void Build()
    {
        base.Build();
        Player.Gender = Gender.male;
        var sofa = Game.Tables.RespectBoostersPrototype.Get("respectbooster.it.sofa");
        // The money is tied to the price: a sofa for 1000 gives 1600 coins, which pays for it and
        // leaves 600.
        Advance(job: 5, attire: 7, ride: 4, house: 7, coins: sofa.RBCost * 1.6);
        Game.Open(new ShopView.Data(), clearStack: true).Run(1);
    }
}

/// <summary>The posts about clothes, a ride and a home.</summary>
internal sealed class PostScene : MainScreenScene
{
    protected override double Seconds => 0.1;

    protected override IEnumerable<Step> Steps =>
    [
        new("a ride", () => Post(RespectBoosterType.ride, Gender.female, "Penny Later"), 3),
        new("a home and a long name", () => Post(RespectBoosterType.realestate, Gender.male, "<b>Wolfgang Wimmelwurm"), 3),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 1, attire: 8, ride: 5, house: 8, coins: 0);
        Post(RespectBoosterType.attire, Gender.male, Player.Name);
    }

    /// <summary>
    /// Shows the item equipped for that kind, so Advance must have run first. Gender and name are
    /// set before the window opens, and they stay changed for the steps that follow.
    /// </summary>
    private void Post(RespectBoosterType kind, Gender gender, string name)
    {
        Player.Gender = gender;
        Player.Name = name;
        Game.Open(new PostWindowView.Data { Item = Game.Shop.GetEquippedBooster(kind) });
    }
}
