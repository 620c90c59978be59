using Game.Screens.Main.Characters;

namespace Game.Screens.Main.NewGame;

/// <summary>The boy or the girl on the character selection screen. <see cref="Fill"/> sets whether this one is selected.</summary>
public sealed class Candidate(Gender gender) : InnerView<bool>
{
    private readonly CharacterView _character = new(gender);
    private readonly Subject<Gender> _picked = new();
    private Parcel _parcel = null!;
    private GameObject _chosenNote = null!;
    private ActionButton _selectButton = null!;
    private UIButton _figureButton = null!;

    public Gender Gender => gender;
    public Observable<Gender> Picked => _picked;

    public override void Fill(bool isChosen)
    {
        base.Fill(isChosen);
        _character.Fill(new CharacterViewData(Level: 0, isChosen ? HappinessType.Happy : HappinessType.Normal, IsAction: isChosen));
        _parcel.IsInSun = isChosen;
        _chosenNote.Active = isChosen;
        _selectButton.Active = !isChosen;
        _figureButton.Active = !isChosen;
        BindClick(_selectButton, Pick);
        BindClick(_figureButton, Pick);
    }

    protected override GameObject Layout()
    {
        _parcel = new Parcel(_character)
        {
            Children =
            [
                _figureButton = new UIButton { Name = "Figure", Place = Place.BottomCentre(0, 340, 880) },
                _chosenNote = new GameObject("Chosen")
                {
                    Place = Place.Centre(y: 6).AtLeast(236, 84),
                    Rotation = 3,
                    Components = [new Paper(18), new Row { Padding = (Space.L, 0), Gap = Space.M, Along = Align.Centre }],
                    Children =
                    [
                        new Icon("success", 64),
                        new Label(Texts.UiStartChosen, Style.PaperHeading.OneLine),
                        new Tape(32) { Place = Place.TopLeft(-27, -6, 70, 24).Floating() },
                        new Tape(-30) { Place = Place.TopRight(-27, -4, 70, 24).Floating() },
                    ],
                },
                _selectButton = new ActionButton(ButtonType.Navigation, Texts.UiStartOther, ButtonSize.S)
                {
                    Name = "Select", Place = Place.Centre(272, ButtonSize.S.Height, y: -6),
                },
            ],
        };
        return _parcel;
    }

    private void Pick() => _picked.OnNext(gender);
}
