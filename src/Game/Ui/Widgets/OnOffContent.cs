namespace Game.Ui.Widgets;

/// <summary>Shows one set of objects while it is on and another while it is off.</summary>
public sealed class OnOffContent : Component
{
    public IReadOnlyList<GameObject> OnContent { get; set; } = [];

    public IReadOnlyList<GameObject> OffContent { get; set; } = [];

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            foreach (var shown in OnContent) shown.Active = value;
            foreach (var hidden in OffContent) hidden.Active = !value;
        }
    }

    protected override void OnCreated() => IsOn = IsOn;
}
