using Game.Screens.Main.Popups;

namespace Game.Screens.Main.Career.SkillCells;

/// <summary>A skill that is being learned. Its price button repeats while held, and gives way to a video when money is short.</summary>
public sealed partial class CareerSkillViewCellProgress : InnerViewGeneric<SkillPrototype>
{
    private const string FirstSkill = "1";
    private const float AdDelaySeconds = 1.5f;
    private const float AdGrowSeconds = 0.3f;

    private SkillPrototype _skill = null!;
    private bool _freeUpgradeForTutorial;
    private bool _canAfford;
    private float _secondsTooDear;

    public bool CanAfford => _freeUpgradeForTutorial || Skills.IsSkillUpgradePossible(_skill.ID);

    [Inject] private ISkillService Skills { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IAdService Ads { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;

    public void Purchase(bool showPopupOnFail)
    {
        // A held button runs into the highest level before the cell has changed.
        if (Skills.IsSkillMaxed(_skill.ID)) return;
        if (!CanAfford)
        {
            if (showPopupOnFail)
                ViewService.Show(new NotEnoughCurrencyWindowView.Data(CurrencyType.Money, Skills.GetSkillPrice(_skill.ID)));
            return;
        }

        var isFree = _freeUpgradeForTutorial;
        _freeUpgradeForTutorial = false;
        Skills.BuySkill(_skill.ID, bypassPrice: isFree);
        ShowKnowledgeGained();
    }

    protected override void FillInternal(SkillPrototype skill, ViewContext context)
    {
        _skill = skill;
        _name.Words = new LocalizationConst(skill.Name);
        if (skill.ID == FirstSkill) JoinTutorial();

        _holdButton.LongEvent = () => Purchase(showPopupOnFail: false);
        BindClick(_purchaseButton, () => Purchase(showPopupOnFail: !_holdButton.ClickContainedHoldEvents));
        BindClick(_adButton, () => LearnFromVideo(skill));

        FillInfo();
        Subscribe(Skills.OnSkillUpdated.Where(skill.ID, static (id, own) => id == own), FillInfo, andInvoke: false);
        Subscribe(ViewService.LatestTopVisibleView, ShowAdMark, andInvoke: true);
        LateUpdateBind(Skills.DisableSkillPurchase);
        LateUpdateBind(Money.Money.Current);
        LateUpdateReaction(ShowWhetherAffordable);
    }

    protected override void Update()
    {
        if (_canAfford || _secondsTooDear >= AdDelaySeconds + AdGrowSeconds) return;
        _secondsTooDear += Time.DeltaTime;
        _purchaseButton.Interactable = false;
        ShowAdButton(Mathf.Clamp01((_secondsTooDear - AdDelaySeconds) / AdGrowSeconds));
    }

    private void JoinTutorial()
    {
        const GameEventType FreeLevel = GameEventType.allowOneFreeSkillPurchase;
        (_buttonTarget.TutorialId, _contentTarget.TutorialId) = ("careerWindowView.firstSkillButton", "careerWindowView.firstSkill");
        GameEvents.Subscribe(FreeLevel, TakeFreeLevel);
        Collector.Add(Disposable.Create(() => GameEvents.Unsubscribe(FreeLevel, TakeFreeLevel)));
        TakeFreeLevel();

        // The event is used up also when it is heard, or the next fill would find it and give a second level.
        void TakeFreeLevel()
        {
            _freeUpgradeForTutorial |= GameEvents.TryConsumeEvent(FreeLevel);
            SetLateUpdateDirty();
        }
    }

    private void FillInfo()
    {
        _profit.Text = Skills.GetTotalSkillBonusStringBy(_skill.ID);
        _purchaseButton.Text = Skills.GetSkillPrice(_skill.ID).ToShortOxaString();
        _bar.ProgressText.Text = Skills.GetSkillProgressText(_skill.ID);
        _bar.Progress01 = Skills.GetSkillProgress(_skill.ID);
        _knowledgePerLevel.Text = $"+{_skill.CapitalizationReward} {OxaStatType.Knowledge.Tag()}";
        _adButton.Text = $"{Texts.ScreenCareerFeatureAdKnowledgeboost.F(_skill.CapitalizationReward)} {OxaStatType.Knowledge.Tag()}";
        SetLateUpdateDirty();
    }

    private void ShowAdMark() => _adButton.Icon = Ads.VideoIcon;

    private void ShowWhetherAffordable()
    {
        var isAllowed = !Skills.DisableSkillPurchase.Value && Skills.TutorialAllowsSkillInteraction;
        _canAfford = CanAfford;
        if (_canAfford) ShowAdButton(_secondsTooDear = 0);
        _purchaseButton.Interactable = isAllowed && _secondsTooDear == 0;
        _adButton.Interactable = isAllowed;
    }

    private void ShowAdButton(float share)
    {
        _adButton.Active = share > 0;
        _adButton.GameObject.Scale = new Vector2(share);
        _purchaseButton.Active = share < 1;
    }

    // The reward names its skill: when the video ends, the cell may be gone.
    private void LearnFromVideo(SkillPrototype skill) => Ads.AfterVideo(AdPlacement.RVGetSkill, () =>
    {
        Skills.UpgradeSkill(skill.ID);
        if (!IsDestroyed) ShowKnowledgeGained();
    });

    private void ShowKnowledgeGained()
    {
        _knowledgeIconWobble.WobbleOnClick();
        Flights.RequestCurrencyAnimation(OxaStatType.Knowledge, _knowledgePerLevel);
    }
}
