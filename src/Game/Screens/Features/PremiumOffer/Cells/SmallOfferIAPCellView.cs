namespace Game.Screens.Features.PremiumOffer.Cells;

/// <summary>
/// An offer half as wide as the list. It flips between its picture and the list of its contents: on a click, and while scrolling
/// depending on its position on the screen.
/// </summary>
public sealed partial class SmallOfferIAPCellView() : IAPOfferCellView(ButtonSize.S, pillHeight: 54)
{
    private const float SecondsBetweenFlips = 0.15f;
    private const float FlipSpeed = 5;
    private const float FlashStrength = 0.95f;

    private float _bottomArea = 0.25f, _topArea = 0.75f;
    private bool _isInfoWanted, _isInfoShown, _flippedManually, _isFlipping;

    /// <summary>Whether cells in the middle of the screen show the list and the others the picture. By default it is the reverse.</summary>
    public bool ShowInfoWhenCentered { get; set; }

    /// <summary>Vertical position of the cell's centre: 0 is the bottom of the screen and 1 the top.</summary>
    public float ScreenPositionY => GameObject.CanvasRect.Centre.Y / World.Current.Canvas.Height;

    [Inject] private ISoundService Sounds { get; set; } = null!;

    public void SetActiveVisibleSide()
    {
        _frontSide.Active = !_isInfoShown;
        _infoBackSide.Active = _isInfoShown;
    }

    /// <summary>Shows the side to which the player has turned an earlier cell of the same offer.</summary>
    public void TurnLike(SmallOfferIAPCellView earlier)
    {
        if (!earlier._flippedManually) return;
        FlipManually(earlier._isInfoWanted);
        _isInfoShown = _isInfoWanted;
        SetActiveVisibleSide();
    }

    protected override void Show(IAPOfferPrototype offer)
    {
        _name.Words = new LocalizationConst(offer.Name);
        _backName.Words = _name.Words;
        _remark.Words = new LocalizationConst(offer.Description);
        _ground.Tone = offer.ParticleType;
        _descriptionView.Fill(Descriptions);
        SetActiveVisibleSide();
        BindClick(_infoButton, () => FlipManually(showInfo: true));
        BindClick(_closeInfoButton, () => FlipManually(showInfo: false));
    }

    protected override void Update()
    {
        var y = ScreenPositionY;
        if (!_flippedManually) _isInfoWanted = (y > _bottomArea && y < _topArea) == ShowInfoWhenCentered;
        else if (y is < 0 or > 1) _flippedManually = false;

        _isFlipping = _isInfoWanted != _isInfoShown && (_isFlipping || World.Local<FlipTurns>().TryTake());
        var width = Mathf.MoveTowards(_sides.Scale.X, _isFlipping ? 0 : 1, FlipSpeed * Time.UnscaledDeltaTime);
        _sides.Scale = new Vector2(width, 1);
        _flash.Alpha = (1 - width) * FlashStrength;
        _flash.Active = _flash.Alpha > 0.01f;
        if (width > 0 || !_isFlipping) return;

        _isFlipping = false;
        _isInfoShown = _isInfoWanted;
        SetActiveVisibleSide();
        if (_flippedManually) Sounds.PlayOneShot(CommonSounds.MouseLeave);
    }

    private void FlipManually(bool showInfo)
    {
        _isInfoWanted = showInfo;
        _flippedManually = true;
    }

    /// <summary>Shared by all cells, so that they start to flip one after the other.</summary>
    private sealed class FlipTurns
    {
        private double _lastStart = double.NegativeInfinity;

        public bool TryTake()
        {
            if (Time.Elapsed - _lastStart <= SecondsBetweenFlips) return false;
            _lastStart = Time.Elapsed;
            return true;
        }
    }
}
