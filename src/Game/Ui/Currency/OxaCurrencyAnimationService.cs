namespace Game.Ui.Currency;

/// <summary>Requests flying icons for rewards. They fly to the counter of the value that the reward changes.</summary>
public sealed class OxaCurrencyAnimationService : CurrencyAnimationService, ISaveLoaded
{
    private const double InputSeconds = 0.2;

    private double _inputTime = double.NegativeInfinity;

    /// <summary>True for 0.2 seconds after it was set, whatever value it was set to. Rewards set it.</summary>
    public bool UserInputThisFrames
    {
        get => Time.Elapsed - _inputTime < InputSeconds;
        set => _inputTime = Time.Elapsed;
    }

    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        Views.LatestTopVisibleView.Subscribe(_ => Singleton.Get<SpecialEffectShadersService>()?.OnViewChange());
        return Task.CompletedTask;
    }

    public void RequestCurrencyAnimation(IReward reward, Component? source)
    {
        UserInputThisFrames = true;
        if (reward is IOxaReward known) RequestCurrencyAnimation(known.OxaStat, source);
        else Log.Warning($"Is Not OxaReward {reward}");
    }

    public void RequestCurrencyAnimation(RewardPrototype reward, Component? source) =>
        RequestCurrencyAnimation(Rewards.CreateReward(reward), source);

    public void RequestCurrencyAnimation(IEnumerable<RewardPrototype> rewards, Component? source)
    {
        foreach (var reward in rewards) RequestCurrencyAnimation(reward, source);
    }
}
