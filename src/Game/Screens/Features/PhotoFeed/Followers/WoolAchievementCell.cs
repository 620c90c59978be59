namespace Game.Screens.Features.PhotoFeed.Followers;

/// <summary>An achievement as a person: one who follows back once it is completed, or its task with progress and reward.</summary>
public sealed class WoolAchievementCell : InnerViewGeneric<AchievementStateBase>
{
    private const float GlideSeconds = 1;
    private const float TextLeft = 182;
    private const float RewardWidth = 180;
    private static readonly Color Known = Palette.Dusk.WithAlpha(0.92f), Stranger = Palette.Dusk.WithAlpha(0.62f);

    private readonly Card _ground = new(Known, Radius.Speech) { Shadow = default, Shine = 0.12f };
    private readonly Photograph _portrait = new() { Place = Place.At(86, 70, 140, 150) };
    private readonly Label _name = new(Style.RowText.OneLine) { Place = Place.Inset(TextLeft, 26, RewardWidth, 74) };
    private readonly Label _description = new(Style.Second.Top with { LineHeight = 1.15f })
    {
        Place = Place.Inset(TextLeft, 74, RewardWidth + Space.XL, 6),
    };

    private readonly Label _permanentBonus = new(Style.RowText.OneLine.Right) { Name = "Reward" };
    private readonly Bar _progressBar = new(height: 28) { Place = Place.TopRight(20, 84, 160, 28) };
    private bool _isShownCompleted;

    public float PhotoTilt { set => _portrait.Tilt = value; }

    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;

    private static string FollowsYou =>
        $"   {Const.RichSprites.SUCCESS} {Texts.AchievementsTopFollowsYou.Text.Colored(Palette.Good)}";

    protected override GameObject Layout() => new("Person")
    {
        Place = Place.Sized(height: 148),
        Components = [_ground],
        Children = [_portrait, _name, _description, _permanentBonus, _progressBar],
    };

    protected override void FillInternal(AchievementStateBase achievement, ViewContext context)
    {
        Show(achievement, context);
        _progressBar.AnimateTo((float)achievement.ProgressNormalized.CurrentValue, seconds: 0);
        LateUpdateBind(achievement.ProgressNormalized);
        LateUpdateReaction(() =>
        {
            if (achievement.IsCompleted != _isShownCompleted) Show(achievement, context);
            _progressBar.AnimateTo(Mathf.Clamp01((float)achievement.ProgressNormalized.CurrentValue), GlideSeconds);
        });
    }

    private void Show(AchievementStateBase achievement, ViewContext context)
    {
        var follows = achievement.IsCompleted;
        _isShownCompleted = follows;
        _ground.Fill = follows ? Known : Stranger;
        _name.Text = achievement.GetName() + (follows ? FollowsYou : "");
        _description.Text = achievement.Description;
        _progressBar.Active = !follows;
        var hidesStrangers = Resources.Get(Const.Settings.Achievements.HideFacesWhenAchivementIsLocked);
        _portrait.Fill(achievement.PortraitData, context, showFace: follows || !hidesStrangers);

        var reward = achievement.DescribeReward(Rewards);
        _permanentBonus.Text = follows && reward != "" ? $"{Const.RichSprites.SUCCESS} {reward}" : reward;
        _permanentBonus.Alpha = follows ? 1 : 0.5f;
        _permanentBonus.Place = Place.TopRight(Space.L, follows ? 70 : 24, RewardWidth - Space.S, 50);
    }
}
