namespace Game.Screens.Main.Gauges;

/// <summary>A stat in full: its bands, whether it rises or falls and how fast, and the premium things that help it.</summary>
public abstract class CohortPanel(CohortType stat, Words title, params string[] premiumThings) : OxaInnerView
{
    public const float Height = 232;

    private readonly CohortProgressBar _bar = new(stat) { Place = Place.Top(106, 44, 64) };
    private readonly Label _direction = new(Style.Strong.OneLine) { Name = "Direction" };
    private readonly Label _rate = new(Style.Strong.OneLine) { Name = "Rate" };
    private readonly Icon[] _things = [.. premiumThings.Select(id => new Icon(null, 64) { Name = id })];

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    protected override GameObject Layout() => new(GetType().Name)
    {
        Components = [new Card(Fills.DarkCard) { Rim = Elevation.Rim }],
        Children =
        [
            new Row
            {
                Place = Place.Top(Space.M, 64, Space.XL),
                Gap = Space.M,
                Children = [new Label(title, Style.CardTitle.OneLine), _direction, _rate, new Spacer(), .. _things],
            },
            _bar,
        ],
    };

    protected override void FillInternal(ViewContext context)
    {
        LateUpdateBind(Player.Version);
        LateUpdateBind(Boosters.OnBoosterRemoved);
        LateUpdateBind(PremiumShop.BoughtEvent);
        LateUpdateReaction(() =>
        {
            _bar.Fill(Player.GetStat(stat)!, context);
            (_direction.Words, _direction.Color) = Player.GetDeclineRatePerHour(stat) <= 0
                ? (Texts.ScreenMainRaises, Palette.Good)
                : (Texts.ScreenMainDeclines, Palette.Bad);
            _rate.Text = Player.GetStatDeclineRateString(stat, withTime: true, withIcon: true);
            foreach (var (id, picture) in premiumThings.Zip(_things))
            {
                picture.Active = PremiumShop.IsBought(id);
                if (picture.Active) picture.Key = Resources.PremiumBoosterPrototype.Data[id].Key;
            }
        });
    }
}

/// <summary>The panel that explains the gauge of health.</summary>
public sealed class MainScreen_Health()
    : CohortPanel(CohortType.health, Texts.UiStatHealth, "premiumbooster.it.stanleyparablecup", "premiumbooster.it.jigsawstand");

/// <summary>The panel that explains the gauge of happiness.</summary>
public sealed class MainScreen_Happiness()
    : CohortPanel(CohortType.happiness, Texts.UiStatHappiness, "premiumbooster.it.nufashion", "premiumbooster.it.corgi");
