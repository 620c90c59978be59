namespace Game.Ui.Views;

/// <summary>The base of every window. Derived classes are found by their <see cref="Type"/> and need no registration.</summary>
public abstract partial class TypedView : FilledView
{
    private readonly List<AnimationBase> _appearAnimations = [];

    /// <summary>Must return a constant, because it is called on an object whose constructor did not run.</summary>
    public abstract ViewType Type { get; }

    /// <summary>Whether the closed window is kept for the next time instead of being destroyed. Must return a constant too.</summary>
    public virtual bool CacheMe => false;

    public bool IsOnTop => ViewService.GetViewState(Type) == ViewState.OnTop;

    /// <summary>Can disable the whole window, for example during an animation.</summary>
    public Group InteractableContent => GameObject.GetOrAdd<Group>();

    protected ViewContext ViewContextCurrent { get; private set; } = new(null);

    [Inject] protected ITutorialService Tutorials { get; private set; } = null!;
    [Inject] protected ILocalizationService Localization { get; private set; } = null!;

    /// <summary>Called by the window service, which makes the window visible once the returned context is complete.</summary>
    public ViewContext Fill(ViewData data)
    {
        ClearCollectors();
        GameObject.StandsFor = data;
        var previous = ViewContextCurrent;
        var context = new ViewContext(this);
        ViewContextCurrent = context;
        context.Supersede(previous);
        context.OnFinished.Add(AnimIn);
        FillTree(context, () =>
        {
            FillInternal(data, context);
            LateUpdateBind(Localization.CurrentLanguage);
        }, gate: () => IsOnTop);
        return context;
    }

    /// <summary>Called by Escape and the close button.</summary>
    public virtual void TryCloseView()
    {
        if (CanCloseView()) ForceCloseView();
    }

    public virtual bool CanCloseView() => !Tutorials.BlocksClosing && ViewService.ExitButtonEnabled;

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        ClearNestedViews();
    }

    public void LateUpdateValidator(Func<bool> allowUpdateIf) => LateUpdateGate(allowUpdateIf);

    /// <summary>Releases everything that the open window holds: bindings, tokens and loaded pictures.</summary>
    internal void Release()
    {
        Log.Guard(ClearCollectors, this);
        ViewContextCurrent.Dispose();
    }

    protected abstract void FillInternal(ViewData data, ViewContext context);

    protected virtual void ForceCloseView() => ViewService.Hide(Type);

    /// <summary>For layouts: registers an animation that is played each time the window becomes visible.</summary>
    protected T Appearing<T>(T animation) where T : AnimationBase
    {
        _appearAnimations.Add(animation);
        return animation;
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // Keeps taps from reaching the window below.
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
