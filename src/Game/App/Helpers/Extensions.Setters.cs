namespace Game.App.Helpers;

// Setters for value animations. Their parameters are the value and the animated object; those with "Timed" also get the elapsed time.
public static partial class Extensions
{
    public static Action<float, GameObject> UpdateZRotation(this GameObject target, Action? then = null) =>
        Setter<float>(degrees => target.Rotation = degrees, then);

    public static Action<Vector3, GameObject> UpdateScaleFunctor(this GameObject target, Action? then = null) =>
        Setter<Vector3>(scale => target.Scale = new Vector2(scale.X, scale.Y), then);

    public static Action<Vector2, GameObject> UpdatePositionFunctor(this GameObject target, Action? then = null) =>
        Setter<Vector2>(position => target.Position = position, then);

    public static Action<Color, GameObject> UpdateColorFunctor(this Graphic target, Action? then = null) =>
        Setter<Color>(color => target.Color = color, then);

    public static Action<float, GameObject> UpdateAlphaFunctor(this Group target, Action? then = null) =>
        Setter<float>(alpha => target.Alpha = alpha, then);

    public static Action<float, GameObject, float> UpdateZRotationTimed(this GameObject target) => Timed(target.UpdateZRotation());

    public static Action<Vector3, GameObject, float> UpdateScaleTimedFunctor(this GameObject target) => Timed(target.UpdateScaleFunctor());

    public static Action<Vector2, GameObject, float> UpdatePositionTimedFunctor(this GameObject target) =>
        Timed(target.UpdatePositionFunctor());

    public static Action<Color, GameObject, float> UpdateColorTimedFunctor(this Graphic target) => Timed(target.UpdateColorFunctor());

    public static Action<float, GameObject, float> UpdateAlphaTimedFunctor(this Group target) => Timed(target.UpdateAlphaFunctor());

    private static Action<T, GameObject> Setter<T>(Action<T> set, Action? then) => (value, _) =>
    {
        set(value);
        then?.Invoke();
    };

    private static Action<T, GameObject, float> Timed<T>(Action<T, GameObject> set) => (value, animated, _) => set(value, animated);
}
