namespace Game.Screens.Features.Investments;

/// <summary>The odds of an investment as two ways through a city. At the cash-out, the way that was taken lights up in the dark.</summary>
public sealed partial class InvesmentGraphInnerView : InnerView<int>
{
    private const float StartingSpeed = 0.2f;
    private const float EndingSpeed = 1;
    private const float SlowUntilAlpha = 0.2f;
    private const float HoldSeconds = 1;
    private const float BlockerAlpha = 0.8f;
    private const float BlockerSpeed = 4;
    private const string CalmSky = "scenes/investment_calm";

    private AnimationState _animationState;
    private Action? _onAnimationPlayed;
    private float _onCompleteTimer;
    private int _chance;
    private string _sky = CalmSky;

    private enum AnimationState { Idle, Capturing, Success, Fail, Fading }

    public bool IsAnimating => _animationState is not (AnimationState.Idle or AnimationState.Fading);

    /// <summary>Where a prize flies from.</summary>
    public Icon PrizeIcon => _successCurve.PrizeIcon;

    /// <summary>What a success pays; shown with the next fill.</summary>
    public IRewardInfo? Prize { get; set; }

    /// <param name="chance">Of success, in per cent.</param>
    public override void Fill(int chance)
    {
        base.Fill(chance);
        _chance = chance;
        // A result stays in sight for a moment although the next investment is on offer already.
        if (_animationState == AnimationState.Idle) ShowOdds();
    }

    /// <summary>The higher the risk, the worse the weather; shown with the next fill.</summary>
    public void SetFractionEnum(InvestRiskRate risk) => _sky = risk switch
    {
        InvestRiskRate.High => "scenes/investment_storm",
        InvestRiskRate.Mid => "scenes/investment_dusk",
        _ => CalmSky,
    };

    /// <summary><paramref name="onDone"/> runs once, when the way is fully lit.</summary>
    public void Animate(bool isSuccess, Action? onDone)
    {
        ClearAnimation();
        (_onAnimationPlayed, _animationState) = (onDone, AnimationState.Capturing);
        _blurImage.Active = Singleton.Try<ScreenBlurController>(blur => blur.RequestUpdate(() => Begin(isSuccess)));
        if (!_blurImage.Active) Begin(isSuccess);
    }

    public void ClearAnimation()
    {
        (_animationState, _onAnimationPlayed, ResultLayer.Active) = (AnimationState.Idle, null, false);
        _litSuccess.Alpha = _litFail.Alpha = _blockerImage.Alpha = 0;
        ShowOdds();
    }

    protected override void LateUpdate()
    {
        if (_animationState is AnimationState.Idle or AnimationState.Capturing) return;
        _stage.CanvasPosition = _graph.GameObject.CanvasPosition;
        if (_animationState == AnimationState.Success) Raise(_litSuccess);
        else if (_animationState == AnimationState.Fail) Raise(_litFail);
        else Fade();
    }

    private void ShowOdds()
    {
        _graph.Sprite = Sprite.Merge(_sky, "scenes/investment");
        _successCurve.Fill(_chance);
        _successCurve.ShowPrize(Prize);
        _failCurve.Fill(100 - _chance);
    }

    private void Begin(bool isSuccess)
    {
        if (_animationState != AnimationState.Capturing) return;
        _litSuccess.Fill(_chance);
        _litSuccess.ShowPrize(Prize);
        _litFail.Fill(100 - _chance);
        (_animationState, ResultLayer.Active) = (isSuccess ? AnimationState.Success : AnimationState.Fail, true);
        MoveBlocker(isVisible: true);
    }

    private void Raise(InvestmentGraphAnimatedCurve lit)
    {
        if (lit.Alpha < 1)
        {
            lit.Alpha = LerpUtils.LerpBySpeed(lit.Alpha, 1, lit.Alpha < SlowUntilAlpha ? StartingSpeed : EndingSpeed, unscaledTime: true);
            MoveBlocker(isVisible: true);
            return;
        }
        (_animationState, _onCompleteTimer) = (AnimationState.Fading, HoldSeconds);
        Log.Guard(_onAnimationPlayed, this);
    }

    private void Fade()
    {
        MoveBlocker(isVisible: false);
        if ((_onCompleteTimer -= Time.DeltaTime) < 0) ClearAnimation();
    }

    private void MoveBlocker(bool isVisible)
    {
        _blockerImage.CatchesPointer = isVisible;
        _blockerImage.IsLerpingAlphaBySpeed(isVisible ? BlockerAlpha : 0, BlockerSpeed);
        _blurImage.Alpha = isVisible ? 1 : _blockerImage.Alpha;
    }
}
