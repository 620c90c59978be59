namespace Game.Screens.Features.Drones.Flight;

partial class RandomTimedOfferView
{
    private const string OfferActive = "offerActive";
    private const string RandomAnimation = "randomAnimation";
    private const float DriftSeconds = 3;
    private const float DriftFollowSpeed = 6;
    private const float FlyingScale = 0.68f;
    private const float PlayingScale = 1.42f;
    private const float BlocksFromFocus = 0.1f;

    // Positions of the drone, measured from the bottom centre of the screen.
    private static readonly Vector2 OnTheRight = new(340, 1257), OnTheLeft = new(-316, 935), PlayingAt = new(0, 1015);

    /// <summary>Idle movements: the amplitude of each, and how many oscillations it makes in one cycle.</summary>
    private static readonly (Vector2 Reach, Vector2 Swings)[] Drifts =
    [
        (new(0, 14), new(1, 1)), (new(22, 0), new(1, 1)), (new(22, 12), new(1, 2)), (new(-18, 22), new(1, 1)), (new(10, -26), new(2, 1)),
    ];

    private readonly DroneAnimationController _drone = new();
    private readonly Button _button = new() { Name = "Catch", Place = Place.Centre(420, 400), Active = false, TakesEveryPress = true };
    private readonly Halo _halo = new(discs: 2, opacity: 0.3f) { Place = Place.Square(520), Alpha = 0 };
    private readonly Group _focus = new() { Alpha = 0 };
    private readonly SecondsDial _timer = new(194) { Place = Place.BottomCentre(1523, 194, 194) };
    private readonly Label _hint = new(Texts.UiDroneTap, Style.Huge.OneLine.In(Palette.Best))
    {
        Place = Place.Centre(380, 140),
        Active = false,
    };
    private readonly ToolTipAnimation _prize = new(new Tooltip(tail: TailSide.Bottom)
    {
        Place = Place.Centre(),
        TailAt = -60,
        ShowDuration = 1,
        Label = { Style = Style.PaperPrize },
    });
    private GameObject _flight = null!, _drift = null!;
    private Animator _animator = null!;

    /// <summary>
    /// Belongs on top of the whole screen. During a tap game it blocks all buttons and counts a tap anywhere, so that the player does
    /// not have to chase the drone with the mouse.
    /// </summary>
    public Button Tapper { get; } = new() { Name = "Tapper", Active = false, TakesEveryPress = true };

    protected override GameObject Layout() => new("Drones")
    {
        Components = [_animator = new Animator([.. Drifts.Select(Drift)])],
        Children =
        [
            new GameObject("TapGame")
            {
                Components = [_focus],
                Children =
                [
                    new BlurredGround(),
                    new Box(Palette.Plum800.WithAlpha(0.82f)),
                    new Rays(18, 0.22f) { Color = Palette.TapGameGlow, Place = Place.BottomCentre(-460, 3000, 3000) },
                    new Halo(opacity: 0.1f) { Color = Palette.TapGameGlow, Place = Place.BottomCentre(570, 940, 940) },
                    _timer,
                    new GameObject("Hint") { Place = Place.BottomRight(230, 800, 0, 0), Rotation = 9, Children = [_hint] },
                ],
            },
            _flight = new GameObject("Flight")
            {
                Place = Place.BottomCentre(0, 0, 0),
                Children = [_drift = new GameObject("Drift") { Children = [_halo, _drone, _button] }],
            },
            new GameObject("Prize") { Place = Place.BottomLeft(0, 1180, 460, 200), Components = [_prize] },
        ],
    };

    private AnimatorState Drift((Vector2 Reach, Vector2 Swings) drift, int index) => new($"drift {index}", DriftSeconds, share =>
    {
        var target = drift.Reach * Vector2.Sin(drift.Swings * share * MathF.Tau);
        _drift.Position = Vector2.Lerp(_drift.Position, target, Mathf.Clamp01(DriftFollowSpeed * Time.DeltaTime));
    })
    {
        Loops = true,
        When = animator => animator.GetBool(OfferActive) && animator.GetInteger(RandomAnimation) == index,
    };

    /// <summary>Moves between the passing drone (0) and the drone enlarged in the middle of a darkened screen (1).</summary>
    private void ShowFocus(float focus)
    {
        _focus.Alpha = focus;
        _focus.Active = focus > 0;
        Tapper.Active = IsFocused || focus > BlocksFromFocus;
        var way = Ease.InOutCubic.At(focus);
        _flight.Position = Vector2.Lerp(_drone.IsOnTheLeft ? OnTheLeft : OnTheRight, PlayingAt, way);
        _flight.Scale = new Vector2(float.Lerp(FlyingScale, PlayingScale, way));
        _halo.IsLerpingAlphaBySpeed(_drone.Visible && !IsFocused ? 1 : 0, FocusSpeed);
    }
}
