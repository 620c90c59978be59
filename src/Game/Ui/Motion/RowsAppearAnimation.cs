using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Moves the children of its object in from the left, one after another.</summary>
public sealed class RowsAppearAnimation : AnimationBase
{
    private const float Distance = 60;
    private const float Seconds = 0.3f;
    private const float SecondsApart = 0.05f;

    // Rows further down are not on the screen yet, and must be in place when the player scrolls to them.
    private const int MostStaggeredRows = 10;

    private readonly List<Tween> _slides = [];

    public override IEnumerator Animate()
    {
        _slides.ForEach(slide => slide.Complete());
        _slides.Clear();
        foreach (var row in GameObject.Children.Where(child => child.Active)) _slides.Add(SlideIn(row, _slides.Count));
        yield return _slides.LastOrDefault();
    }

    private static Tween SlideIn(GameObject row, int index)
    {
        var end = row.Position;
        var group = row.GetOrAdd<Group>();
        var alpha = group.Alpha;
        Show(0);
        return Tween.Run(row, Seconds, Show).Eased(Ease.OutCubic).Delayed(SecondsApart * Math.Min(index, MostStaggeredRows));

        void Show(float share)
        {
            row.Position = end with { X = end.X - Distance * (1 - share) };
            group.Alpha = alpha * share;
        }
    }
}
