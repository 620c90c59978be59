namespace Game.Screens.Main.Career;

/// <summary>
/// A cell of the career window that switches between forms behind a blur transition, and then animates its height to that of the new
/// form.
/// </summary>
/// <param name="speed">Change of height per second.</param>
public abstract class ShiftingCell<TData, TForm>(float speed) : InnerViewGeneric<TData>, ILinkedLerping where TForm : struct
{
    private readonly LinkedLerp.FloatValue _height = new("Height of Cell", initialValue: 0, speed);
    private BlurTransitionSimple? _blurTransition;
    private TForm? _shown;
    private bool _isChanging;

    public abstract float TargetHeightInPixels { get; }

    /// <summary>The current form, or the next one while a transition runs.</summary>
    protected TForm Form { get; private set; }

    public virtual void Portion(LerpData ld)
    {
        // A portion of 0 keeps the animation going until the height of the new form is known.
        if (_isChanging) ld.MinPortion = 0;
        if (_height.CurrentValue == 0) _height.CurrentValue = TargetHeightInPixels;
        _height.Portion(ld, TargetHeightInPixels);
    }

    public virtual void Lerp(LerpData ld, bool canSkipLerp)
    {
        _height.Lerp(ld, canSkipLerp);
        Place = Place.Sized(height: _height.CurrentValue);
    }

    /// <summary>Switches to a form. The first one, and any while the window is being opened, is shown without a transition.</summary>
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
        _blurTransition ??= GameObject.AddChild(new BlurTransitionSimple());
        _blurTransition.Transition(Apply);
    }

    /// <summary>Shows and fills the parts for <see cref="Form"/>.</summary>
    protected abstract void ShowForm();

    private void Apply()
    {
        _shown = Form;
        _isChanging = false;
        if (!IsDestroyed) ShowForm();
    }
}
