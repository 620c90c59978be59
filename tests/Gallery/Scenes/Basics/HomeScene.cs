/*
 * Assembles a main screen from fixed texts and amounts, with one method for each region. Build
 * shows the regions under one object and then sets two of them in motion: the hero loops an idle
 * clip, and the wage bar fills again and again with a mascot at its tip. Those two controls are
 * fields because Room and Work put them into the tree, while Build goes on to change them.
 */
namespace Gallery.Scenes.Basics;

/// <summary>The first evening's main screen from the bare controls, without the game behind it. The benchmarks draw it too.</summary>
internal sealed class HomeScene : Scene
{
    /// <summary>
    /// Positioned within the room's picture, since Room makes it a child of that image.
    /// </summary>
    private readonly Puppet _hero = new("boy") { Place = Place.TopCentre(426, 472, 787) };
    /// <summary>
    /// Positioned within the card from Work. The share of 0.6 holds until the first update replaces
    /// it.
    /// </summary>
    private readonly Bar _wage = new(Fills.Income, 40) { Place = Place.TopCentre(190, 456, 40), Share = 0.6f };

    protected override void Build()
    {
        Show(new GameObject("Home") { Children = [Room(), TopBar(), LevelBar(), Offer(), .. SmallTiles(), Sheet()] });
        _hero.SetSkin("clothing_lvl_1");
        _hero.Play("idle_1", loop: true);

        // A child of the bar, so that its local position can be taken from the bar's EndOfFill.
        var mascot = _wage.GameObject.AddChild(new Icon("mascots/tacos", 64) { Place = Place.Square(64) }).GameObject;
        Observable.EveryUpdate().Subscribe(_ =>
        {
            // One fill lasts 5 seconds and starts from 0.4: after 1 second the share is 0.6, and
            // after 3 seconds it wraps round to 0.
            _wage.Share = (float)((Time.Elapsed / 5 + 0.4) % 1);
            // Must follow the new share, or the mascot would lag one update behind the fill.
            mascot.LocalPosition = _wage.EndOfFill;
        });
    }

    private GameObject Room()
    {
        string[] layers = ["view", "room", "things", "shelf", "patch"];
        // Merges the sky and the five fallback layers, in that order, into a single sprite, so the
        // room is one image.
        return new Image(Sprite.Merge(["rooms/sky", .. layers.Select(layer => $"rooms/fallback_{layer}")]))
        {
            Place = Place.Top(0, 1400),
            Children = [new Image("rides/trolley") { Place = Place.TopLeft(754, 877, 351, 320) }, _hero],
        };
    }

    /// <summary>
    /// Both ends of the gradient have the same colour and differ only in alpha, so the bar fades
    /// out over the room instead of ending at an edge.
    /// </summary>
    private static Box TopBar() => new(new Gradient(Palette.Ink.WithAlpha(0.55f), Palette.Ink.WithAlpha(0)))
    {
        Place = Place.Top(0, 240),
        Children =
        [
            new Counter("coin", Palette.Money) { Place = Place.TopLeft(38, 24, 214, 72), Amount = { Text = "1.28 K" } },
            new Counter("crystal", hasPlus: true) { Place = Place.TopLeft(264, 24, 206, 72), Amount = { Text = "12" } },
            new Pill
            {
                Place = Place.TopLeft(482, 24, 334, 72),
                Children = [.. Figure("bag", "36", 2, 92), .. Figure("respect", "140", 168, 92)],
            },
            new Pill { Place = Place.TopLeft(830, 24, 124, 72), Children = [.. Figure("ad", "3/5", -6, 66)] },
            new SquareButton("settings", SquareButton.Small) { Place = Place.TopLeft(972, 24, 72, 72) },
        ],
    };

    /// <summary>
    /// Returns icon and label as two siblings, which the caller spreads into a pill. The label
    /// begins where the icon of 58 ends, and room is the label's width: with x = 168 and room = 92
    /// it spans 226 to 318, inside the pill's 334.
    /// </summary>
    private static GameObject[] Figure(string icon, string amount, float x, float room) =>
        [new Icon(icon, 58) { Place = Place.Left(x, 58, 58) }, new Label(amount, Style.Small) { Place = Place.Left(x + 58, room, 60) }];

    /// <summary>
    /// The bar's share agrees with the text: 140 / 250 = 0.56.
    /// </summary>
    private static Pill LevelBar() => new()
    {
        Place = Place.TopLeft(84, 140, 424, 84),
        Children =
        [
            new Bar(Fills.Experience, Bar.Thin) { Place = Place.TopLeft(66, 46, 334, 26), Share = 0.56f },
            new Label("Level 3", Style.Fat(29).Left) { Place = Place.TopLeft(76, 4, 180, 40) },
            new Label("140/250", Style.Note.Right) { Place = Place.TopRight(30, 4, 160, 40) },
            new PortraitFrame(96) { Place = Place.At(2, 42, 96, 96), Children = [new Image("portraits/guy_1")] },
            new Badge("1", Badge.OnPortrait) { Place = Place.At(40, 4, 38, 38) },
        ],
    };

    /// <summary>
    /// The coins lie symmetrically about 111, half the button's width of 222, with the larger one
    /// in the middle and listed last.
    /// </summary>
    private static KeyButton Offer() => new(ButtonType.Ad)
    {
        Place = Place.TopLeft(36, 268, 222, 238),
        Children =
        [
            new Icon("coin", 76) { Place = Place.At(66, 70, 76, 76) },
            new Icon("coin", 76) { Place = Place.At(156, 70, 76, 76) },
            new Icon("coin", 92) { Place = Place.At(111, 52, 92, 92) },
            new Label("X2 INCOME", Style.Fat(31)) { Place = Place.At(111, 129, 198, 44) },
            new ActionButton(ButtonType.CollectReward, "30m", ButtonSize.XS) { Icon = "ad", Place = Place.TopCentre(156, 186, 60) },
        ],
    };

    private static GameObject[] SmallTiles() =>
    [
        Tile(new TileButton("premium", "Premium", ButtonType.Ad, isSmall: true), Place.TopLeft(908, 136, 136, 152), "!"),
        Tile(new TileButton("no_ads", "No ads", isSmall: true), Place.TopLeft(908, 316, 136, 152)),
    ];

    /// <summary>
    /// The tiles are 240 wide and start 256 apart, which leaves gaps of 16. A new tile or another
    /// width means changing all four left offsets.
    /// </summary>
    private GameObject Sheet() => new Card(Fills.Window, Corners.Top(Radius.Sheet))
    {
        Place = Place.Inset(top: 1296),
        Shadow = Elevation.Popup,
        Children =
        [
            Note(),
            Work(),
            Tile(new TileButton("career", "Career", ButtonType.Action), Place.BottomLeft(36, 28, 240, 206), "2"),
            Tile(new TileButton("shop", "Shop"), Place.BottomLeft(292, 28, 240, 206), "!"),
            Tile(new TileButton("goal", "Goals"), Place.BottomLeft(548, 28, 240, 206)),
            Tile(new TileButton("booster", "Boosters"), Place.BottomLeft(804, 28, 240, 206)),
        ],
    };

    /// <summary>
    /// Without news the tile gets no badge. The place is set here, so the callers can write each
    /// tile as one expression.
    /// </summary>
    private static GameObject Tile(TileButton tile, Place place, string? news = null)
    {
        tile.Place = place;
        if (news is not null) tile.GameObject.AddChild(new Badge(news, Badge.OnTile));
        return tile;
    }

    /// <summary>
    /// Sticks out over the sheet's upper edge: of its height of 124, 68 lie above and 56 below. The
    /// card from Work starts at 92, which leaves 36 between them.
    /// </summary>
    private static Paper Note() => new()
    {
        Place = Place.Top(-68, 124, sides: 44),
        IsTaped = true,
        Children =
        [
            new Icon("career", 92) { Place = Place.Left(34, 92, 92) },
            new Label("Land your first job", Style.Figure.In(Palette.Ink)) { Place = Place.TopLeft(166, 16, 520, 48) },
            new Label("<sprite name=success> Done! Reward  <sprite name=coin> 250", Style.PaperAmount)
            {
                Place = Place.TopLeft(166, 66, 520, 44),
            },
            new ActionButton(ButtonType.CollectReward, "Collect", ButtonSize.S) { Place = Place.Right(24, 252, 84) },
        ],
    };

    /// <summary>
    /// Not static, because it holds _wage, which Build animates.
    /// </summary>
    private Card Work() => new(corners: 40)
    {
        Place = Place.Top(92, 260, sides: 36),
        Rim = Elevation.Rim,
        Children =
        [
            Gauge("health_75", 118, 0.72f, "x1.2", "−2%/h"),
            Gauge("happiness_max", 890, 0.81f, "x1.5", "−3%/h"),
            new Label("Cloud Tacos", Style.Heading) { Place = Place.TopCentre(12, 440, 62) },
            new Label("Chief Onion Officer", Style.Second.Centred) { Place = Place.TopCentre(68, 440, 38) },
            new IconLabel("coin", "+12", Style.Fat(56).In(Palette.Money)) { Place = Place.TopLeft(306, 108, 210, 72) },
            new Label("8.64 K/h", Style.Strong) { Place = Place.TopLeft(538, 128, 200, 44) },
            _wage,
        ],
    };

    private static StatGauge Gauge(string face, float x, float share, string multiplier, string rate)
    {
        // Turns the multiplier towards the middle of the card: the gauge at 890 has it on the
        // left, the one at 118 on the right.
        var gauge = new StatGauge(multiplierOnLeft: x > 500)
        {
            Place = Place.At(x, 110, StatGauge.Diameter, StatGauge.Diameter),
            Multiplier = { Text = multiplier },
            Rate = { Text = rate, Trend = -1 },
            Children = [new Icon(face, 123)],
        };
        gauge.Value.Fill(share);
        // The same quarter on both gauges, whatever their value.
        gauge.Guaranteed.Fill(0.25f);
        return gauge;
    }
}
