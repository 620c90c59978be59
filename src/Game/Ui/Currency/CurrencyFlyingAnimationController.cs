/*
 * Spawn only queues icons; Update later takes them out one at a time, gets a cell for each and
 * gives it OnElementDone as callback. An icon that arrives calls it, which retires the cell,
 * enlarges the target and lowers the running total. Update then shrinks the target back to scale
 * 1.
 */
namespace Game.Ui.Currency;

/// <summary>Sends icons one by one to the middle of its object, and makes the counter's icon grow as they arrive.</summary>
public partial class CurrencyFlyingAnimationController() : ListFillerBase<CurrencyFlyingAnimationElement>(static () => new())
{
    private const float DelayBetweenAnimations = 0.02f;
    private const float MaxUpscale = 1.5f;
    private const float UpscalePerElement = 0.2f;
    private const float UpscaleFadeSpeed = 10;

    private readonly Queue<(UiAnimationRequest Request, double Value)> _animationsToPlay = [];
    private float _sinceLastSpawn;
    private float _upscale = 1;

    public Sprite? FlySprite { get; set; }

    public GameObject? TargetToUpscale { get; set; }

    public int UnfinishedAnimations => Count + _animationsToPlay.Count;

    public bool IsAnimating => UnfinishedAnimations > 0;

    /// <summary>The total value of the queued and the flying icons.</summary>
    public double ValueInTheAnimation { get; private set; }

    [Inject] protected ISoundService Sounds { get; private set; } = null!;

    public void Spawn(UiAnimationRequest request, int count, double valuePerIcon)
    {
        for (var i = 0; i < count; i++)
        {
            _animationsToPlay.Enqueue((request, valuePerIcon));
            ValueInTheAnimation += valuePerIcon;
        }
    }

    /// <summary>
    /// From 1, three arrivals in quick succession give 1.2, 1.4 and then 1.5, where the limit cuts
    /// off 1.6.
    /// </summary>
    protected void WobbleIcon() => _upscale = MathF.Min(_upscale + UpscalePerElement, MaxUpscale);

    /// <summary>An override calls the base method first and then adds the icon's value to the counter.</summary>
    protected virtual void OnElementDone(CurrencyFlyingAnimationElement element)
    {
        // Must come before IsAnimating is read below, so that this icon no longer counts as
        // unfinished.
        Retire(element);
        WobbleIcon();
        // After the last icon the total is set to exactly 0, which drops rounding errors left by
        // the subtractions.
        ValueInTheAnimation = IsAnimating ? ValueInTheAnimation - element.VallueToCarry : 0;
    }

    protected override void Update()
    {
        if (_animationsToPlay.Count > 0)
        {
            _sinceLastSpawn += Time.DeltaTime;
            // At most one icon starts per frame, and the timer restarts from 0: with frames of
            // 0.05 seconds, icons start 0.05 seconds apart, not 0.02.
            if (_sinceLastSpawn >= DelayBetweenAnimations) SpawnNext();
        }

        if (TargetToUpscale is null || _upscale <= 1) return;
        // Uses unscaled time, so the icon shrinks from 1.5 to 1 in 0.05 seconds even while game
        // time is slowed.
        _upscale = Mathf.MoveTowards(_upscale, 1, UpscaleFadeSpeed * Time.UnscaledDeltaTime);
        TargetToUpscale.Scale = new Vector2(_upscale);
    }

    protected override void OnDisabled()
    {
        _animationsToPlay.Clear();
        // Retire does not call OnElementDone, so the total must be reset here.
        ValueInTheAnimation = 0;
        while (Count > 0) Retire(Instances[^1]);
    }

    private void SpawnNext()
    {
        _sinceLastSpawn = 0;
        var (request, value) = _animationsToPlay.Dequeue();
        if (CreateElement() is not { } icon) return;
        Sounds.PlayOneShot("FlyIconSpawn");
        icon.Image.Sprite = FlySprite;
        icon.VallueToCarry = value;
        icon.OnDone = OnElementDone;
        // Read when each icon starts, so later icons follow a source that moves while the queue
        // empties.
        icon.GameObject.CanvasPosition = request.GetCurrentPositionScreenSpace();
    }
}
