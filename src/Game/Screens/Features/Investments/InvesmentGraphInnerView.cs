namespace Game.Screens.Features.Investments;

/// <summary>
/// Draws the odds of an investment as two paths through a city, one to success and one to failure. At the cash-out the screen
/// darkens and the path of the result lights up.
/// </summary>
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

    /// <summary>The icon from which the reward's coins fly.</summary>
    public Icon PrizeIcon => _successCurve.PrizeIcon;

    /// <summary>The reward for success. Shown from the next <see cref="Fill"/> on.</summary>
    public IRewardInfo? Prize { get; set; }

    /// <param name="chance">Probability of success, in per cent.</param>
    public override void Fill(int chance)
    {
        base.Fill(chance);
        _chance = chance;
        // Claiming makes the next investment available at once. Its odds are shown after the result's animation.
        if (_animationState == AnimationState.Idle) ShowOdds();
    }

    /// <summary>Selects the weather for the risk: the higher, the worse. Shown from the next <see cref="Fill"/> on.</summary>
    public void SetFractionEnum(InvestRiskRate risk) => _sky = risk switch
    {
        InvestRiskRate.High => "scenes/investment_storm",
        InvestRiskRate.Mid => "scenes/investment_dusk",
        _ => CalmSky,
    };

    /// <summary>Animates the result. <paramref name="onDone"/> runs once, when the path is fully lit.</summary>
    public void Animate(bool isSuccess, Action? onDone)
    {
        ClearAnimation();
        _onAnimationPlayed = onDone;
        _animationState = AnimationState.Capturing;
        _blurImage.Active = Singleton.Try<ScreenBlurController>(blur => blur.RequestUpdate(() => Begin(isSuccess)));
        if (!_blurImage.Active) Begin(isSuccess);
    }

    public void ClearAnimation()
    {
        _animationState = AnimationState.Idle;
        _onAnimationPlayed = null;
        ResultLayer.Active = false;
        _litSuccess.Alpha = 0;
        _litFail.Alpha = 0;
        _blockerImage.Alpha = 0;
        ShowOdds();
    }

    protected override void LateUpdate()
    {
        if (_animationState is AnimationState.Idle or AnimationState.Capturing) return;
        _stage.CanvasPosition = _graph.GameObject.CanvasPosition;
        if (_animationState == AnimationState.Success) LightUp(_litSuccess);
        else if (_animationState == AnimationState.Fail) LightUp(_litFail);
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
        _animationState = isSuccess ? AnimationState.Success : AnimationState.Fail;
        ResultLayer.Active = true;
        MoveBlocker(isVisible: true);
    }

    private void LightUp(InvestmentGraphAnimatedCurve lit)
    {
        if (lit.Alpha < 1)
        {
            lit.Alpha = LerpUtils.LerpBySpeed(lit.Alpha, 1, lit.Alpha < SlowUntilAlpha ? StartingSpeed : EndingSpeed, unscaledTime: true);
            MoveBlocker(isVisible: true);
            return;
        }
        _animationState = AnimationState.Fading;
        _onCompleteTimer = HoldSeconds;
        var onDone = _onAnimationPlayed;
        _onAnimationPlayed = null;
        Log.Guard(onDone, this);
    }

    private void Fade()
    {
        MoveBlocker(isVisible: false);
        _onCompleteTimer -= Time.DeltaTime;
        if (_onCompleteTimer < 0) ClearAnimation();
    }

    private void MoveBlocker(bool isVisible)
    {
        _blockerImage.CatchesPointer = isVisible;
        _blockerImage.IsLerpingAlphaBySpeed(isVisible ? BlockerAlpha : 0, BlockerSpeed);
        _blurImage.Alpha = isVisible ? 1 : _blockerImage.Alpha;
    }
}
