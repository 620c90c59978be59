namespace Game.Screens.Features.PremiumDecor;

/// <summary>A glint that grows and shrinks once when <see cref="FlareManager"/> plays it.</summary>
public sealed partial class FlareController : Component
{
    private const float End = 2;

    private readonly Image _flareImage = new("sparkles/yellow") { Name = "Glint" };
    private FlareManager? _manager;
    private float _progress;

    public static List<FlareController> Instances => World.Local<List<FlareController>>();

    /// <summary>The item that the flare belongs to. Without one, it plays while its own object is active.</summary>
    public PremiumProductView? ParentProduct { get; set; }

    public bool IsParentEnabled => ParentProduct?.IsShown ?? GameObject.IsActiveInHierarchy;

    public void PlayAnimation(FlareManager manager)
    {
        _manager = manager;
        _progress = 0;
        _flareImage.Active = true;
        Enabled = true;
        Update();
    }

    public void Hide()
    {
        _flareImage.Active = false;
        Enabled = false;
    }

    protected override GameObject Layout() => new("Flare") { Children = [_flareImage] };

    protected override void OnCreated()
    {
        Instances.Add(this);
        Hide();
    }

    protected override void OnDestroyed() => Instances.Remove(this);

    protected override void Update()
    {
        if (_manager is null || _progress >= End)
        {
            Hide();
            return;
        }

        _progress = Mathf.MoveTowards(_progress, End, _manager.Speed * Time.UnscaledDeltaTime);
        _flareImage.GameObject.Rotation = _manager.Rotate ? _progress * -180 : 0;
        _flareImage.GameObject.Scale = new Vector2(_manager.Scale * (1 - Math.Abs(_progress - 1)));
    }
}
