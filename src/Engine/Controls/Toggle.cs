namespace Engine.Controls;

/// <summary>Something that a click switches on and off. It has no look of its own.</summary>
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
            SetWithoutNotice(value);
            Changed?.Invoke(value);
        }
    }

    public void ClearListeners() => Changed = null;

    /// <summary>Changes the look without raising <see cref="Changed"/>.</summary>
    public void SetWithoutNotice(bool isOn)
    {
        _isOn = isOn;
        if (HasOwner) OnStateChanged();
    }

    protected override void Activate() => IsOn = !IsOn;
}
