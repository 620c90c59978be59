using Game.Screens.Main.Characters;

namespace Game.Screens.Main.PlayerLevel;

/// <summary>The player's character in its current clothes, in a museum.</summary>
public sealed class MuseumView : OxaInnerView
{
    private const float CharacterScale = 0.85f;

    private readonly CharacterControllerView _character = new() { Place = Place.BottomCentre(-6, 504, 840) };

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;

    protected override GameObject Layout() => new("Museum")
    {
        Place = Place.Sized(height: 756),
        Components = [new Mask(40)],
        Children = [new Image("scenes/museum") { Fit = ImageFit.Cover }, _character],
    };

    protected override void FillInternal(ViewContext context)
    {
        var looks = new CharacterViewData(Shop.AttireTier, OxaUtils.GetHappinessType(Player.HappinessStat.Fraction));
        _character.Fill(new CharacterControllerData(looks, CharacterScale), context);
    }
}
