namespace Game.Screens.Main.Work;

partial class WorkView
{
    private const float TextWidth = 440;

    private readonly Group _content = new();
    private readonly Label _name = new(Style.Heading.OneLine) { Name = "Job", Place = Place.TopCentre(12, TextWidth, 62) };
    private readonly Label _role = new(Style.Second.OneLine.Centred) { Name = "Role", Place = Place.TopCentre(69, TextWidth, 36) };
    private readonly Label _wage = new(Style.WindowTitle.OneLine.In(Palette.Money)) { Name = "Wage" };
    private readonly Label _perHour = new(Style.Strong.OneLine) { Name = "PerHour", Place = Place.Centre(y: -6) };
    private readonly Icon _mascot = new(null, 64) { Name = "Mascot" };
    private readonly Icon _vacancy = new("career", 150) { Name = "Vacancy", Alpha = 0.3f };
    private readonly SimpleWobbleAnimation _wobble = new() { MaxSize = 1.6f, MinSize = 0.7f };
    private ProgressBarForSlicedSprite _cycle = null!;
    private KeyButton _button = null!;
    private Animator _pulse = null!;

    protected override GameObject Layout() => _button = new KeyButton(corner: 40, lip: 8)
    {
        Name = "Work",
        Place = Place.Centre(1008, 262),
        Colors = KeyColors.Work,
        HasShadow = false,
        Children =
        [
            _vacancy,
            new GameObject("Content")
            {
                Components = [_content],
                Children =
                [
                    _name, _role, Income(),
                    _cycle = new(Fills.Income) { Name = "Cycle", Place = Place.TopCentre(190, 456, 40), NoTweening = true },
                ],
            },
        ],
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        _cycle.GameObject.AddChild(_mascot).GameObject.Add(new RidesBar(_cycle));
    }

    private GameObject Income()
    {
        var line = new Row
        {
            Name = "Income",
            Place = Place.TopCentre(108, 540, 70),
            Gap = Space.XS,
            Along = Align.Centre,
            Children = [new Icon("coin", 62) { Components = [_wobble] }, _wage, new Spacer(0), _perHour],
        }.GameObject;
        _pulse = new Animator(Pulse(FromInputTrigger, swell: 0.22f), Pulse(IdleIncreaseTrigger, swell: 0.08f));
        return line.Add(_pulse);

        AnimatorState Pulse(string trigger, float swell) =>
            new(trigger, 2 * SecondsToTopOfPulse, share => line.Scale = new Vector2(1 + swell * Mathf.PingPong(2 * share, 1)))
            {
                Trigger = trigger,
            };
    }
}
