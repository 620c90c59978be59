using System.Collections;

namespace Game.Tutorial.Overlay;

/// <summary>The plainer overlay: a shadow, the highlight and a speech, without guide, buttons or blur.</summary>
public sealed class HighlightTutorialView : TutorialViewBase
{
    public override IEnumerator OnHide()
    {
        yield return Bubble.Hide();
        CloseAndAct();
    }

    protected override GameObject Layout() => new("HighlightTutorialView") { Children = [Shadow, Highlight, Bubble, Guard] };

    protected override IEnumerator Show(TutorialStepPrototype step)
    {
        if (step.HasShadow) Shadow.FadeTo(1, 0.2f);
        yield return Highlight.FillAsync(step);
        if (string.IsNullOrEmpty(step.BodyText)) yield break;
        Bubble.ShowText(step.BodyText, step.HeaderText);
        Bubble.PlaceNextTo(Highlight.LitArea ?? Rect.Around(Screen.CanvasSize / 2, default));
    }
}
