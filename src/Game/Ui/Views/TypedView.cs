namespace Game.Ui.Views;

/// <summary>The base of every window. A class derived from it is found by its <see cref="Type"/>; it is listed nowhere.</summary>
public abstract class TypedView : FilledView
{
    private readonly List<AnimationBase> _appearAnimations = [];

    /// <summary>Must be a constant: it is read before the window is constructed.</summary>
    public abstract ViewType Type { get; }

    /// <summary>When closed, the window is kept for the next time in place of being destroyed. Must be a constant too.</summary>
    public virtual bool CacheMe => false;

    public bool IsOnTop => ViewService.GetViewState(Type) == ViewState.OnTop;

    /// <summary>Locks the whole window, for the length of an animation.</summary>
    public Group InteractableContent => GameObject.GetOrAdd<Group>();

    protected ViewContext ViewContextCurrent { get; private set; } = new(null);

    [Inject] protected ITutorialService Tutorials { get; private set; } = null!;
    [Inject] protected ILocalizationService Localization { get; private set; } = null!;

    /// <summary>Called by the window service, which reveals the window once the context is complete.</summary>
    public ViewContext Fill(ViewData data)
    {
        ClearCollectors();
        var previous = ViewContextCurrent;
        var context = ViewContextCurrent = new ViewContext(this);
        context.Supersede(previous);
        context.OnFinished.Add(AnimIn);
        FillTree(context, () =>
        {
            FillInternal(data, context);
            LateUpdateBind(Localization.CurrentLanguage);
        }, gate: () => IsOnTop);
        return context;
    }

    /// <summary>What Escape and the close button do.</summary>
    public virtual void TryCloseView()
    {
        if (CanCloseView()) ForceCloseView();
    }

    public virtual bool CanCloseView() => !Tutorials.TutorialIsOverlaying && ViewService.ExitButtonEnabled;

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        ClearNestedViews();
    }

    public void LateUpdateValidator(Func<bool> allowUpdateIf) => LateUpdateGate(allowUpdateIf);

    /// <summary>Ends all that the showing holds: bindings, tokens and loaded pictures.</summary>
    internal void Release()
    {
        Log.Guard(ClearCollectors, this);
        ViewContextCurrent.Dispose();
    }

    protected abstract void FillInternal(ViewData data, ViewContext context);

    protected virtual void ForceCloseView() => ViewService.Hide(Type);

    /// <summary>For layouts: the animation plays each time the window has been revealed.</summary>
    protected T Appearing<T>(T animation) where T : AnimationBase
    {
        _appearAnimations.Add(animation);
        return animation;
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // No tap may fall through to the window below.
        GameObject.GetOrAdd<HitArea>();
    }

    protected override void OnDestroyed() => Release();

    private void AnimIn()
    {
        foreach (var animation in _appearAnimations)
        {
            if (animation is { IsDestroyed: false, HasOwner: true }) Log.Guard(animation.Play, animation);
            else Log.Warning($"Animation not set on {GetType().Name}");
        }
    }
}
