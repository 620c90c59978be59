namespace Game.Ui.Controls.Toggles;

/// <summary>A toggle that follows the clicks on a button and has its state as a reactive value.</summary>
public class ToggleReactiveBase : Component
{
    private readonly CompositeDisposable _subscriptions = [];

    public ReactiveProperty<bool> IsOnReactive { get; } = new();

    /// <summary>Emits on every <see cref="Change"/>, even if the state stays the same.</summary>
    public Subject<bool> OnValueChanged { get; } = new();

    public bool IsOn { get => IsOnReactive.Value; init => IsOnReactive.Value = value; }

    /// <summary>Whether a click can also switch it off.</summary>
    public bool CanChange { get; init; }

    /// <summary>If false, clicks change nothing, and the owner calls <see cref="Change"/>.</summary>
    public bool FollowsClicks { get; init; } = true;

    /// <summary>The button on the same object, unless another one is set.</summary>
    public Button Toggle { get => field ??= GameObject.Get<Button>()!; init; }

    public void Change(bool isOn)
    {
        IsOnReactive.Value = isOn;
        OnValueChanged.OnNext(isOn);
    }

    protected virtual void OnChanged(bool isOn) { }

    protected override void OnCreated()
    {
        if (Toggle is null) Log.Error($"Toggle is NUll: give {this} a button");
        else if (FollowsClicks) _subscriptions.Add(Toggle.BindClick(() => Change(!CanChange || !IsOn)));
        _subscriptions.Add(IsOnReactive.Subscribe(OnChanged));
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();
}

/// <summary>A toggle that shows one object while it is on and another while it is off.</summary>
public class ContentSwitchToggle(GameObject onContent, GameObject offContent) : ToggleReactiveBase
{
    protected GameObject OnContent => onContent;

    protected GameObject OffContent => offContent;

    protected override void OnChanged(bool isOn)
    {
        onContent.Active = isOn;
        offContent.Active = !isOn;
    }
}
