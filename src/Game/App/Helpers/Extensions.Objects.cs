namespace Game.App.Helpers;

public static partial class Extensions
{
    public static void Activate(this GameObject? target) => target.ToggleActivity(true);

    public static void Deactivate(this GameObject? target) => target.ToggleActivity(false);

    public static void Activate(this Component? component) => component?.GameObject.Activate();

    public static void Deactivate(this Component? component) => component?.GameObject.Deactivate();

    public static void Activate(this GameObject?[] targets) => Array.ForEach(targets, Activate);

    public static void Deactivate(this GameObject?[] targets) => Array.ForEach(targets, Deactivate);

    /// <summary>Does nothing for a missing or destroyed object.</summary>
    public static void ToggleActivity(this GameObject? target, bool active)
    {
        if (target is { IsDestroyed: false }) target.Active = active;
    }

    public static T GetOrAdd<T>(this Component component) where T : Component, new() => component.GameObject.GetOrAdd<T>();

    public static void SetUniformScale(this GameObject target, float scale) => target.Scale = new Vector2(scale);

    public static void SetPosition(this GameObject target, Vector2 position) => target.Position = position;

    public static void SetPosition(this GameObject target, float x, float y) => target.Position = new Vector2(x, y);

    public static Color ChangeAlpha(this Color color, float alpha) => color.WithAlpha(alpha);

    public static void SetInteractable(this Pressable button, bool interactable) => button.Interactable = interactable;

    /// <summary>Also sets "_Enabled" of the graphic's material; despite its name, it is 1 while the button is disabled.</summary>
    public static void SetInteractableWithShader(this Pressable button, bool interactable)
    {
        button.Interactable = interactable;
        button.GameObject.Get<Graphic>()?.Material?.SetFloat("_Enabled", interactable ? 0 : 1);
    }

    public static void SetColor(this GameObject target, Color color) => target.Get<Graphic>()?.Color = color;

    /// <summary>Makes the action the toggle's only listener.</summary>
    public static void SetListener(this Toggle toggle, Action<bool> action)
    {
        toggle.ClearListeners();
        toggle.Changed += action;
    }

    /// <summary>Makes the action the button's only listener.</summary>
    public static void SetListener(this Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.Add(action);
    }
}
