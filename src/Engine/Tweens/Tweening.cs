/*
 * Binds Tween.To to the position, scale, rotation or alpha of an object, which is also passed as
 * the owner.
 */
namespace Engine.Tweens;

/// <summary>The common tweens. Each is owned by the object that it changes.</summary>
public static class Tweening
{
    /// <summary>
    /// A new move does not end an earlier one: while both run, both set Position each frame, and
    /// the one created later wins.
    /// </summary>
    public static Tween MoveTo(this GameObject target, Vector2 position, float seconds) =>
        Tween.To(target, () => target.Position, value => target.Position = value, position, seconds);

    public static Tween ScaleTo(this GameObject target, Vector2 scale, float seconds) =>
        Tween.To(target, () => target.Scale, value => target.Scale = value, scale, seconds);

    public static Tween ScaleTo(this GameObject target, float scale, float seconds) => target.ScaleTo(new Vector2(scale), seconds);

    /// <summary>
    /// Blends plain numbers, not the shorter way round: from 350 to 10 it passes 180.
    /// </summary>
    public static Tween RotateTo(this GameObject target, float degrees, float seconds) =>
        Tween.To(target, () => target.Rotation, value => target.Rotation = value, degrees, seconds);

    public static Tween FadeTo(this Group group, float alpha, float seconds) =>
        Tween.To(group, () => group.Alpha, value => group.Alpha = value, alpha, seconds);
}
