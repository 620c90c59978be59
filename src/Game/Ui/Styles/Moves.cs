namespace Game.Ui.Styles;

/// <summary>The small movements that all windows share. They run in real time.</summary>
public static class Moves
{
    private const float SlideDistance = 60;
    private const int MostStaggered = 10;

    extension(GameObject target)
    {
        /// <summary>A refusal: three shakes of the head. Complete a running one before starting the next.</summary>
        public Tween Shake()
        {
            var shift = 0f;
            return Tween.Run(target, 0.3f, share =>
            {
                var next = share < 1 ? 6 * MathF.Sin(share * 3 * MathF.Tau) : 0;
                target.Position += new Vector2(next - shift, 0);
                shift = next;
            }).Eased(Ease.Linear).Unscaled();
        }

        /// <summary>A counter that has received something.</summary>
        public Tween Jump() =>
            Tween.Run(target, 0.125f / 2, share => target.Scale = new Vector2(1 + 0.2f * share)).Looped(2).Unscaled();

        /// <summary>Its active children come in from the left, one after another. They must lie in a row, column or grid.</summary>
        public void SlideChildrenIn()
        {
            var order = 0;
            foreach (var child in target.Children)
            {
                if (!child.Active || child.Place.IsFloating) continue;
                var group = child.GetOrAdd<Group>();
                Tween.KillAll(group);
                Show(0);
                Tween.Run(group, 0.3f, Show).Eased(Ease.OutCubic).Delayed(0.05f * Math.Min(order++, MostStaggered)).Unscaled();

                void Show(float share) => (group.Alpha, child.Position) = (share, child.Position with { X = SlideDistance * (share - 1) });
            }
        }
    }
}
