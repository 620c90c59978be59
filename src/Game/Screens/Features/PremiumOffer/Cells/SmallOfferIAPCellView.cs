namespace Game.Screens.Features.PremiumOffer.Cells;

/// <summary>An offer of half the width. It turns over to list its contents when asked, and by its height on the screen.</summary>
public sealed partial class SmallOfferIAPCellView() : IAPOfferCellView(ButtonSize.S, pillHeight: 54)
{
    private const float SecondsBetweenFlips = 0.15f;
    private const float BottomArea = 0.25f;
    private const float TopArea = 0.75f;
    private const float FlipSpeed = 5;
    private const float FlashStrength = 0.95f;

    private bool _isInfoWanted, _isInfoShown, _flippedManually, _isFlipping;

    /// <summary>Otherwise the middle of the screen, where the player looks, shows the picture, and its ends show the list.</summary>
    public bool ShowInfoWhenCentered { get; init; }

    /// <summary>Its middle, as a share of the screen's height.</summary>
    public float ScreenPositionY => GameObject.CanvasRect.Centre.Y / World.Current.Canvas.Height;

    [Inject] private ISoundService Sounds { get; set; } = null!;

    public void SetActiveVisibleSide() => (_frontSide.Active, _infoBackSide.Active) = (!_isInfoShown, _isInfoShown);

    protected override void Show(IAPOfferPrototype offer)
    {
        _name.Words = _backName.Words = new LocalizationConst(offer.Name);
        _remark.Words = new LocalizationConst(offer.Description);
        _ground.Tone = offer.ParticleType;
        _descriptionView.Fill(Descriptions);
        SetActiveVisibleSide();
        BindClick(_infoButton, () => (_isInfoWanted, _flippedManually) = (true, true));
        BindClick(_closeInfoButton, () => (_isInfoWanted, _flippedManually) = (false, true));
    }

    protected override void Update()
    {
        var y = ScreenPositionY;
        if (!_flippedManually) _isInfoWanted = (y is > BottomArea and < TopArea) == ShowInfoWhenCentered;
        else if (y is < 0 or > 1) _flippedManually = false;

        _isFlipping = _isInfoWanted != _isInfoShown && (_isFlipping || World.Local<FlipTurns>().TryTake());
        var width = Mathf.MoveTowards(_sides.Scale.X, _isFlipping ? 0 : 1, FlipSpeed * Time.UnscaledDeltaTime);
        _sides.Scale = new Vector2(width, 1);
        _flash.Alpha = (1 - width) * FlashStrength;
        _flash.Active = _flash.Alpha > 0.01f;
        if (width > 0 || !_isFlipping) return;

        (_isFlipping, _isInfoShown) = (false, _isInfoWanted);
        SetActiveVisibleSide();
        if (_flippedManually) Sounds.PlayOneShot(CommonSounds.MouseLeave);
    }

    /// <summary>Lets the cells start to turn one after the other.</summary>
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
