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
            Refresh();
        }
    }

    protected override void OnCreated() => Refresh();

    private void Refresh()
    {
        foreach (var content in OnContent) content.Active = IsOn;
        foreach (var content in OffContent) content.Active = !IsOn;
    }
}
