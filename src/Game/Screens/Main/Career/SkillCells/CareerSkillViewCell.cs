namespace Game.Screens.Main.Career.SkillCells;

/// <summary>One skill of a job. Its form is true once the skill is at its highest level.</summary>
public sealed class CareerSkillViewCell() : ShiftingCell<SkillPrototype, bool>(speed: 500)
{
    public const float ButtonWidth = 236;

    /// <summary>Distance from the cell's right edge to its texts.</summary>
    public const float TextsEnd = ButtonWidth + 2 * Space.L;

    private const float FadeInSeconds = 0.25f;

    private readonly Divider _divider = new() { Place = Place.Top(-1, Divider.Thickness, sides: Space.L) };
    private readonly Group _group = new();
    private CareerSkillViewCellProgress? _progress;
    private CareerSkillViewCellDone? _done;
    private SkillPrototype _skill = null!;

    public bool HasDivider { set => _divider.Active = value; }

    public override float TargetHeightInPixels =>
        _done is { Active: true } ? CareerSkillViewCellDone.Height : CareerSkillViewCellProgress.Height;

    [Inject] private ISkillService Skills { get; set; } = null!;

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        _progress?.ClearCollectors();
        _done?.ClearCollectors();
    }

    protected override GameObject Layout() => new("Skill") { Components = [_group], Children = [_divider] };

    protected override void OnCreated()
    {
        base.OnCreated();
        _group.Alpha = 0;
        _group.FadeTo(1, FadeInSeconds).Unscaled();
    }

    protected override void FillInternal(SkillPrototype skill, ViewContext context)
    {
        _skill = skill;
        Name = $"Skill {skill.ID}";
        ChangeTo(Skills.IsSkillMaxed(skill.ID));
    }

    protected override void ShowForm()
    {
        _progress?.Active = !Form;
        _done?.Active = Form;
        if (!Form)
        {
            _progress ??= AddBehind(new CareerSkillViewCellProgress());
            _progress.Fill(_skill, ViewContexCurrent);
            return;
        }

        _done ??= AddBehind(new CareerSkillViewCellDone());
        _done.Fill(_skill, ViewContexCurrent);
    }

    private T AddBehind<T>(T part) where T : Component
    {
        GameObject.AddChild(part).GameObject.SendToBack();
        return part;
    }
}
