/*
 * Fills three switch rows with the stored mute values and gives each a handler that writes the new
 * value back to its service. The services hold mute flags while the rows show whether something is
 * on, so the two are opposites.
 */
namespace Game.Screens.Main.Settings;

/// <summary>The switches for notifications, sounds and music.</summary>
public sealed class SettingTogglesInnerView : OxaInnerView
{
    private readonly SettingCellView _notification = new("bell", Texts.UiSettingsNotifications) { Name = "Notifications" };
    private readonly SettingCellView _sound = new("speaker", Texts.UiSettingsSound) { Name = "Sound" };
    private readonly SettingCellView _music = new("note", Texts.UiSettingsMusic) { Name = "Music" };

    [Inject] private INotificationService Notifications { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;
    [Inject] private IMusicService Music { get; set; } = null!;

    protected override GameObject Layout() => new Column { Children = [_notification, _sound, _music] };

    protected override void FillInternal(ViewContext context)
    {
        // TrueMeansOn keeps its default of false, so a stored mute of true is drawn as a switch
        // that is off.
        _notification.Fill(new SettingCellViewData(Notifications.Mute.Value, MuteNotifications));
        _sound.Fill(new SettingCellViewData(Sounds.Mute, mute => Sounds.Mute = mute));
        _music.Fill(new SettingCellViewData(Music.Mute, mute => Music.Mute = mute));
    }

    private void MuteNotifications(bool mute)
    {
        Notifications.Mute.Value = mute;
        // Muting also cancels what is already scheduled. Unmuting only stores the flag.
        if (mute) Notifications.CancelAll();
    }
}
