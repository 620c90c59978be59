namespace Game.Screens.Main.Characters;

/// <summary>Animates the boy or the girl: clothes, facial expression and shadow. Short actions interrupt the idle animation.</summary>
public sealed partial class CharacterView(Gender gender) : InnerView<CharacterViewData>
{
    private const int FaceTrack = 1;
    private const int ShadowTrack = 2;
    private const float PauseSpeed = 5;
    private const float FeetBelow = 0.45f;
    private const float HeadAbove = 0.65f;

    private static readonly List<string> AppearAnimations = ["act_1"];
    private static readonly List<string> TwitchAnimations = ["act_1", "act_2", "act_3"];
    private static readonly List<string> IdleAnimations = ["idle_1", "idle_2", "idle_3"];

    private readonly Puppet _puppet = new(gender == Gender.female ? "girl" : "boy");
    private int _previousAnimation = -1;

    public bool IsPlaying { get; set; } = true;

    /// <summary>The tier of the clothes. If the puppet has no skin for it, level 0 is used.</summary>
    public int SkinLevel
    {
        get;
        set
        {
            field = _puppet.Rig.HasSkin(SkinName(value)) ? value : 0;
            _puppet.SetSkin(SkinName(field));
        }
    }

    public HappinessType Happiness
    {
        set => _puppet.Play((value == HappinessType.None ? HappinessType.Normal : value).GetAnimationName(), loop: true, FaceTrack);
    }

    public ShadowType Shadow
    {
        set => _puppet.Play(value.GetAnimationName(), loop: true, ShadowTrack);
    }

    public override void Fill(CharacterViewData data)
    {
        base.Fill(data);
        IsPlaying = true;
        Happiness = data.HappinessType;
        Shadow = data.ShadowType;
        SkinLevel = data.Level;
        if (data.IsAction) PlayAppear();
    }

    public void PlayAppear() => PlayInternal(AppearAnimations);

    public void PlayTwitch() => PlayInternal(TwitchAnimations);

    public void PlayIdle() => PlayInternal(IdleAnimations);

    /// <summary>Plays a jump for a click at the feet, another action for one at the head, and a dance for one in between.</summary>
    public void PlayTwitchByPosition() =>
        PlayInternal((Pointer.Position.Y / Screen.CanvasSize.Y) switch { < FeetBelow => "act_1", > HeadAbove => "act_2", _ => "act_3" });

    protected override GameObject Layout() => _puppet;

    protected override void Update()
    {
        if (_puppet.Current() is null or { IsComplete: true }) PlayIdle();
    }

    protected override void LateUpdate() =>
        _puppet.TimeScale = Mathf.MoveTowards(_puppet.TimeScale, IsPlaying ? 1 : 0, PauseSpeed * Time.UnscaledDeltaTime);

    private static string SkinName(int level) => $"clothing_lvl_{level}";

    private void PlayInternal(List<string> animations) => PlayInternal(animations.GetRandom(ref _previousAnimation)!);

    private void PlayInternal(string animation)
    {
        Active = true;
        if (GameObject.IsActiveInHierarchy) _puppet.Play(animation);
    }
}
