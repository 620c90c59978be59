using Game.Screens.Main.Characters;

namespace Game.Screens.Features.Videos;

/// <summary>A simulated advert, labelled as such. It shows the remaining seconds and can be closed early.</summary>
public sealed partial class SimulatedVideoView : GameBehaviour
{
    private const int PresenterClothes = 3;

    [Inject] private SimulatedVideoPlayer Player { get; set; } = null!;

    public void Dismiss()
    {
        ClearCollectors();
        Active = false;
        GameObject.Destroy();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A popup opened now would get a blurred picture of the advert as its background.
        HoldPopups();
        Collector.Add(ViewService.TakeEscape(Player.Close));
        BindClick(_close, Player.Close);
        _presenter.SetSkin($"clothing_lvl_{PresenterClothes}");
        _presenter.PlayLoop("present");
        _presenter.Play(HappinessType.Happy.GetAnimationName(), loop: true, track: 1);
        _headline.Slap(delay: 0.15f);
    }

    protected override void LateUpdate()
    {
        Screen.RequestDraw();
        var seconds = (int)MathF.Ceiling(Player.SecondsLeft);
        _countdown.Show(seconds, (SimulatedVideoPlayer.PlaySeconds - seconds) / SimulatedVideoPlayer.PlaySeconds);
    }
}
