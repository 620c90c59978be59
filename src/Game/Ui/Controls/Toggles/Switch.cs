namespace Game.Ui.Controls.Toggles;

/// <summary>An on/off switch with a sliding knob.</summary>
public sealed class Switch : Toggle
{
    private const float Travel = 60;

    private readonly Box _track = new(Fills.SwitchOff, Corners.Round) { Rim = Elevation.Rim };
    private readonly Icon _sign = new(null, 60) { Place = Place.Centre(60, 60, y: 2) };
    private readonly GameObject _knob;
    private bool? _shown;

    public Switch() => _knob = new GameObject("Knob")
    {
        Place = Place.Square(70),
        Components = [new Box(Palette.Ink, Corners.Round)],
        Children =
        [
            new Box(Palette.KnobLip, Corners.Round) { Place = Place.Centre(60, 60, y: -2) },
            new Box(Fills.Pearl, Corners.Round) { Place = Place.Centre(60, 60, y: 2) },
            _sign,
        ],
    };

    protected override GameObject Layout() => new("Switch")
    {
        Place = Place.Centre(128, 68),
        Components = [_track, new ButtonStateAndSounds(), new ButtonInteractableContent()],
        Children = [_knob],
    };

    protected override void OnAttached() => OnStateChanged();

    protected override void OnStateChanged()
    {
        _knob.Scale = new Vector2(State switch { PressState.Pressed => 0.94f, PressState.Hovered => 1.04f, _ => 1 });
        if (_shown == IsOn) return;
        _shown = IsOn;
        _track.Fill = IsOn ? Fills.SwitchOn : Fills.SwitchOff;
        _sign.Key = IsOn ? "controls/tick" : "controls/dash";
        var side = new Vector2(IsOn ? Travel / 2 : -Travel / 2, 0);
        Tween.KillAll(_knob);
        if (IsRunning) _knob.MoveTo(side, 0.18f).Eased(Ease.OutBack).Unscaled();
        else _knob.Position = side;
    }
}
