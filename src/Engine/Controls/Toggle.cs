namespace Engine.Controls;

/// <summary>A control that a click switches on and off. It draws nothing itself.</summary>
public class Toggle : Pressable
{
    private bool _isOn;

    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            SetWithoutEvent(value);
            Changed?.Invoke(value);
        }
    }

    public void ClearListeners() => Changed = null;

    /// <summary>Changes the look without raising <see cref="Changed"/>.</summary>
    public void SetWithoutEvent(bool isOn)
    {
        _isOn = isOn;
        if (HasOwner) OnStateChanged();
    }

    protected override void Activate() => IsOn = !IsOn;
}
