namespace Game.Ui.Styles;

/// <summary>The small movements that all windows share. They run in real time.</summary>
public static class Moves
{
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
    }
}
