using System.Collections;
using Game.Screens.Main.Characters;

namespace Game.Screens.Main.LevelUp;

/// <summary>Raises the player's level and shows what the new level changes.</summary>
public sealed partial class LevelUpWindowView : TypedViewWithCloseButton
{
    private const float BarSeconds = 0.55f;
    private const float HopSeconds = 0.175f;
    private const float HopHeight = 40;
    private const float DescriptionDrop = 150;
    private const int FirstLevelUp = 2;

    private static readonly LocalizationConst[] Notes =
    [
        Texts.UiLevelup2, Texts.UiLevelup3, Texts.UiLevelup4, Texts.UiLevelup5, Texts.UiLevelup6, Texts.UiLevelup7,
        Texts.UiLevelup8, Texts.UiLevelup9, Texts.UiLevelup10, Texts.UiLevelup11, Texts.UiLevelup12, Texts.UiLevelup13,
    ];

    public override ViewType Type => ViewType.LevelUpWindowView;

    protected override Button CloseButton => _closeButton;

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups($"Pop Up {Type}");
        Log.Guard((data as Data)?.OnShow, this);

        var level = Player.Level.CurrentValue;
        _character.Fill(new CharacterControllerData(new CharacterViewData(Shop.AttireTier, HappinessType.Happy)), context);
        _note.Words = Notes[Math.Max(level - FirstLevelUp, 0) % Notes.Length];
        _happinessRateCell.Fill(new LevelUpCellViewData(Player.GetHappinessDeclineRateCurrentLevel(), Delay: 0.3f));
        _crystalsCell.Fill(new LevelUpCellViewData($"+{Player.CryptalsPerLevel}", Delay: 0.45f));
        StopRoutines();
        StartRoutine(AnimateLevelUp(level));
    }

    private IEnumerator AnimateLevelUp(int level)
    {
        _levelText.Text = $"{level - 1}";
        _levelBar.Share = 0.6f;
        _levelBar.AnimateTo(1, BarSeconds);
        AnimateDescription();
        yield return Wait.Seconds(BarSeconds);

        var number = _levelText.GameObject;
        yield return number.MoveTo(number.Position + new Vector2(0, HopHeight), HopSeconds).Looped(2);
        _levelText.Text = $"{level}";
        number.Jump();
        _character.CharacterView?.PlayAppear();
    }

    private void AnimateDescription()
    {
        Slide(0);
        Collector.Add(Tween.Run(this, 0.3f, Slide).Delayed(0.5f));

        void Slide(float share)
        {
            _description.Alpha = share;
            _description.GameObject.Position = new Vector2(0, DescriptionDrop * (1 - share));
        }
    }

    // A window that covers this one stops the animation, which would leave the old level on the screen.
    protected override void OnDisabled() => _levelText.Text = $"{Player.Level.CurrentValue}";
}
