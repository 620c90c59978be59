using Game.Screens.Main.Characters;

namespace Game.Screens.Features.PhotoFeed.Wall;

/// <summary>The wall: the player's portrait, name and statistics, and the stories that wait for an answer.</summary>
public sealed class WoolBookTab : OxaInnerView
{
    private readonly PortraitView _portraitView = new();
    private readonly WoolBookStatCell _knowledge = new("bag", Texts.UiFeedKnowledge, Palette.White);
    private readonly WoolBookStatCell _respect = new("respect", Texts.UiFeedRespect, Palette.White);
    private readonly WoolBookStatCell _salary = new("coin", Texts.UiFeedEarned, Palette.Money);
    private readonly WoolBookStatCell _houseExpenses = new("home", Texts.UiFeedHouses, Palette.Money);
    private readonly WoolBookStatCell _carExpenses = new("car", Texts.UiFeedRides, Palette.Money);
    private readonly WoolBookStatCell _clothesExpenses = new("shirt", Texts.UiFeedClothes, Palette.Money);

    public WoolBookHistoryList Posts { get; } = new() { Place = Place.Inset(top: 478) };

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IPlayerStatisticsService Statistics { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;

    protected override GameObject Layout() => new("Wall")
    {
        Place = Place.Grow(),
        Children =
        [
            new PortraitFrame(184) { Place = Place.At(108, 116, 184, 184), Children = [_portraitView] },
            Nested(new WoolBookTopInfo { Place = Place.TopRight(0, 0, 730, 200) }),
            new Grid
            {
                Name = "Figures", Place = Place.Top(250), Columns = 3, Gap = 17, RowGap = Space.S, CellHeight = 98,
                Children = [_knowledge, _respect, _salary, _houseExpenses, _carExpenses, _clothesExpenses],
            },
            Nested(Posts),
        ],
    };

    protected override void FillInternal(ViewContext context)
    {
        _portraitView.Fill(Shop.Avatar, context);
        Subscribe(Player.Knowledge, value => _knowledge.SetValue(value));
        Subscribe(Player.Respect, value => _respect.SetValue(value));
        Subscribe(Statistics.EarnedForCareer, value => _salary.SetValue(value, showSign: true));
        Subscribe(Statistics.SpentForHouses, value => _houseExpenses.SetValue(value));
        Subscribe(Statistics.SpentForCars, value => _carExpenses.SetValue(value));
        Subscribe(Statistics.SpentForClothes, value => _clothesExpenses.SetValue(value));
    }
}
