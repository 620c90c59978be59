namespace Game.Screens.Features.PhotoFeed.StoryRows;

/// <summary>The gains and losses from an answer: a line for each reward, then one for each booster.</summary>
public sealed class RewardView : InnerView<RewardView.Data>
{
    private static readonly string Good = Palette.Good.ToHex(), Bad = Palette.Bad.ToHex();

    private readonly Label _rewardText = new(Style.Lead.OneLine.Centred.In(Palette.Best) with { LineHeight = 1.5f }) { Name = "Outcome" };

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    /// <summary>Sets the texts. The row stays hidden until <see cref="PlayAppearAnimation"/> is called.</summary>
    public override void Fill(Data data)
    {
        base.Fill(data);
        var lines = data.Rewards.OfType<IOxaReward>().Select(reward => Rewards.GetDescriptionFor(reward, Good, Bad))
            .Concat(data.Boosters.Select(booster => Boosters.GetDescriptionFor(booster, Good, Bad, MaximumFor(booster.Type))));
        var clock = Const.RichSprites.Time.XmlTag;
        _rewardText.Text = string.Concat(lines).TrimEnd().Replace(clock, "   " + clock);
        Hide();
    }

    public Tween PlayAppearAnimation()
    {
        Active = _rewardText.Text != "";
        return GameObject.SlideIn();
    }

    protected override GameObject Layout() => new Column
    {
        Name = "Rewards",
        Place = Place.Centre(640),
        Padding = (Space.L, 22),
        Components = [new Card(Palette.Ink.WithAlpha(0.78f)) { Shadow = default, Shine = 0.12f }],
        Children =
        [
            _rewardText,
            Sparkle(-364, 0.8f, 44), Sparkle(-408, 0.54f, 28), Sparkle(-360, 0.26f, 32),
            Sparkle(362, 0.82f, 30), Sparkle(404, 0.56f, 44), Sparkle(360, 0.24f, 28),
        ],
    };

    private static Image Sparkle(float x, float heightShare, float size) => new("sparkles/yellow")
    {
        Place = Place.Centre(size, size, x).Floating() with { AnchorMin = new(0.5f, heightShare), AnchorMax = new(0.5f, heightShare) },
    };

    private double MaximumFor(BoosterType type) => Player.Get(type)?.GetMaxValue() ?? 1;

    /// <summary>The rewards that were applied and the boosters that were started.</summary>
    public sealed record Data(IReadOnlyList<IReward> Rewards, IReadOnlyList<InitializedBooster> Boosters);
}
