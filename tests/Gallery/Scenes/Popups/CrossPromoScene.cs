/*
 * Shows both sides of a cross promotion: the offer for another game on the main menu, and the
 * window for a player who arrives from one. The setup supplies a made-up partner through the
 * settings and its icons through a table, joined by the ID "other". The steps follow the link
 * until the delivery appears, then add a receiver's icon to the main menu and tap it.
 */
using Game.Screens.Features.CrossPromotion;
using Game.Screens.Main.MainMenu;

namespace Gallery.Scenes.Popups;

internal sealed class CrossPromoScene : MainScreenScene
{
    /// <summary>
    /// The two rewards wait for 1 and 3600, so one can be ready while the other is still pending.
    /// </summary>
    protected override TestSetup Setup => new()
    {
        Tables =
        {
            ["achievements"] = "[]",
            ["crossPromoSprites"] = """
                [{"ID": "other", "GameIcon": "icons/gamepad", "InstallCurrencyIcon": "icons/coin",
                  "AchieveTargetIcon": "icons/trophy", "AchieveRewardCurrencyIcon": "icons/crystal"}]
                """,
        },
        Settings =
        {
            [Const.Settings.CrossPromo.SupplierPrototypes] = """
                [{"Id": "other", "GameName": "Pigeon Post", "SupplierUrl": "https://example.com/other",
                  "AchieveTitleId": "ui.levelup.title", "AchieveTargetId": "ui.levelup.5", "Rewards": [
                    {"Id": "1", "RewardType": 0, "Reward": {"Type": "MoneyReward", "Value": 2500},
                     "Condition": {"Type": "TimeFromActivateCondition", "Value": 1}},
                    {"Id": "2", "RewardType": 1, "Reward": {"Type": "CryptalsReward", "Value": 20},
                     "Condition": {"Type": "TimeFromActivateCondition", "Value": 3600}}]}]
                """,
        },
    };

    protected override double Seconds => 4;

    protected override IEnumerable<Step> Steps =>
    [
        new("delivery", () =>
        {
            Game.Tap("Link");
            Game.RunUntil(() => Game.Shows("Delivery"));
        }, 1.8),
        new("icon", () =>
        {
            // The icon is placed by hand with data of its own, so it doesn't depend on the partner
            // in the settings.
            var icon = Game.Window<MainMenuWindowView>().GameObject.AddChild(new CrossPromoIconView());
            icon.Place = Place.TopLeft(Space.XL, 560, 84, 84);
            icon.Fill(new CrossPromo.Receiver.DynamicData(new() { Id = "pigeon_post_1" }));
        }, 3),
        new("receiver", () => Game.Tap("CrossPromo")),
    ];
}
