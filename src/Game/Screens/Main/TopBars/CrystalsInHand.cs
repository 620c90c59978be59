using Game.Screens.Main.TopBars.Counters;

namespace Game.Screens.Main.TopBars;

/// <summary>The player's crystals, for popups with prices in crystals. It covers the blurred counter of the window below.</summary>
public sealed class CrystalsInHand : OxaInnerView
{
    private readonly Counter _crystals = new("crystal") { Name = "CrystalsInHand", Place = TopBarView.CrystalsPlace };

    protected override GameObject Layout()
    {
        var amount = new CurrencyFlyAnimationWithText(OxaStatType.Cryptals, _crystals.Icon, _crystals.Amount);
        _crystals.GameObject.AddChild(Nested(amount));
        return new("TopBar") { Children = [_crystals] };
    }

    protected override void FillInternal(ViewContext context) { }
}
