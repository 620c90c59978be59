namespace Game.Ui.Styles;

/// <summary>Small animations that all windows share. They do not depend on the time scale.</summary>
public static class Moves
{
    extension(GameObject target)
    {
        /// <summary>Shakes the object three times, to refuse a tap. Complete a running shake before you start another one.</summary>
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

        /// <summary>Makes a counter grow for a moment, to show that its value has increased.</summary>
        public Tween Jump() =>
            Tween.Run(target, 0.125f / 2, share => target.Scale = new Vector2(1 + 0.2f * share)).Looped(2).Unscaled();
    }
}
