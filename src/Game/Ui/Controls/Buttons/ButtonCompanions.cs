namespace Game.Ui.Controls.Buttons;

/// <summary>Shows a shadow while the button on its object is pressed.</summary>
public sealed class ButtonShadow(GameObject shadow) : Component, IPointerDownHandler, IPointerUpHandler, IPointerExitHandler
{
    public void OnPointerDown(PointerEvent pointer) => shadow.Active |= GameObject.Get<Pressable>().IsClickable;

    public void OnPointerUp(PointerEvent pointer) => shadow.Active = false;

    public void OnPointerExit(PointerEvent pointer) => shadow.Active = false;

    protected override void OnDisabled() => shadow.Active = false;
}

/// <summary>Dims its object while <paramref name="button"/>, or else the button on the same object, is not interactable.</summary>
public sealed class ButtonInteractableContent(float fadeValue = 0.5f, Pressable? button = null) : Component
{
    private const float Speed = 8;

    protected override void FixedUpdate()
    {
        var group = GameObject.GetOrAdd<Group>();
        var target = (button ?? GameObject.Get<Pressable>()) is { Interactable: true } ? 1 : fadeValue;
        group.Alpha = Mathf.MoveTowards(group.Alpha, target, Speed * Time.UnscaledDeltaTime);
    }
}

/// <summary>A button that draws nothing, for a picture or a row that can be tapped. It plays the usual button sounds.</summary>
public class UIButton : Button
{
    public ButtonStateAndSounds Feedback { get => field ??= new(); init; }

    protected override void OnAttached()
    {
        Feedback.Button = this;
        GameObject.Add(Feedback);
    }
}
