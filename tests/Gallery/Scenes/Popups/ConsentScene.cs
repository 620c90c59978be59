/*
 * Walks through the consent pages by confirming them one after the other.
 */
using Game.Ui.Consent;

namespace Gallery.Scenes.Popups;

/// <summary>The pages that explain tracking.</summary>
internal sealed class ConsentScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps => [new("adverts", Confirm), new("data", Confirm), new("last page", Confirm)];

    protected override void Build()
    {
        base.Build();
        Game.Settle();
        // Not awaited, because the steps have yet to tap through the pages that it shows.
        new IdfaService().TestShow().Forget();
        Game.Run(0.5);
    }

    private void Confirm()
    {
        Game.Tap("Ok");
        Game.Run(0.7);
    }
}
