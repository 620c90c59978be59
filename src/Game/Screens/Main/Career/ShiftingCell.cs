namespace Game.Screens.Main.Career;

/// <summary>A cell of the career that changes its form behind a blur, and then grows or shrinks to the height of the new one.</summary>
/// <param name="speed">Units of height a second.</param>
public abstract class ShiftingCell<TData, TForm>(float speed) : InnerViewGeneric<TData>, ILinkedLerping where TForm : struct
{
    private readonly LinkedLerp.FloatValue _height = new("Height of Cell", initialValue: 0, speed);
    private BlurTransitionSimple? _blurTransition;
    private TForm? _shown;
    private bool _isChanging;

    public abstract float TargetHeightInPixels { get; }

    /// <summary>What it shows, or is about to.</summary>
    protected TForm Form { get; private set; }

    public virtual void Portion(LerpData ld)
    {
        // The group must not come to rest before the new height is known.
        if (_isChanging) ld.MinPortion = 0;
        if (_height.CurrentValue == 0) _height.CurrentValue = TargetHeightInPixels;
        _height.Portion(ld, TargetHeightInPixels);
    }

    public virtual void Lerp(LerpData ld, bool canSkipLerp)
    {
        _height.Lerp(ld, canSkipLerp);
        Place = Place.Sized(height: _height.CurrentValue);
    }

    /// <summary>The first form is shown at once, and so is any while the window is still being filled.</summary>
    protected void ChangeTo(TForm form)
    {
        Form = form;
        if (_isChanging) return;
        if (_shown is null || _shown.Equals(form) || ViewService.LatestTopVisibleView.CurrentValue == ViewType.None)
        {
            Apply();
            return;
        }

        _isChanging = true;
        (_blurTransition ??= GameObject.AddChild(new BlurTransitionSimple())).Transition(Apply);
    }

    /// <summary>Switches and fills its parts for the <see cref="Form"/>.</summary>
    protected abstract void ShowForm();

    private void Apply()
    {
        (_shown, _isChanging) = (Form, false);
        if (!IsDestroyed) ShowForm();
    }
}
