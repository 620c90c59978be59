/*
 * Asks the alert service for the state of a badge and shows the matching picture. Both public
 * checks go through GetState, which turns an unregistered type into None, and then Show, which
 * sets picture, visibility and State together. Nothing here refreshes the badge by itself, so its
 * owner must check again when the game changes.
 */
namespace Game.Ui.Alerts;

/// <summary>The badge in the upper right corner of a button or tab. Only <c>Check</c> and <c>CheckAny</c> change it.</summary>
public sealed class AlertView(float size = 60) : GameBehaviour
{
    private static readonly Dictionary<AlertStateType, string> Pictures = new()
    {
        [AlertStateType.New] = "icons/badge_new",
        [AlertStateType.Update] = "icons/badge_update",
        [AlertStateType.Finish] = "icons/badge_success",
        [AlertStateType.InProgress] = "icons/badge_warning",
    };

    /// <summary>
    /// Hidden until a check finds a state; activating it also starts the pulse of AlertAnimation.
    /// </summary>
    private readonly Image _icon = new() { Name = "Badge", Active = false, Components = [new AlertAnimation()] };

    public AlertStateType State { get; private set; }

    [Inject] private IAlertService Alerts { get; set; } = null!;

    public AlertStateType Check(AlertType type, object? parameter = null) => Show(GetState(type, parameter));

    /// <summary>Shows the first state that is not <c>None</c>.</summary>
    public AlertStateType CheckAny(params IEnumerable<AlertType> types) =>
        Show(types.Select(type => GetState(type, null)).FirstOrDefault(state => state != AlertStateType.None));

    /// <summary>
    /// Half the size is subtracted so that each offset plus half the size stays at 14 and 10: a
    /// size of 60 gives -16 and -20.
    /// </summary>
    protected override GameObject Layout() => new(nameof(AlertView))
    {
        Place = Place.TopRight(14 - size / 2, 10 - size / 2, size, size).Floating(),
        Children = [_icon],
    };

    private AlertStateType GetState(AlertType type, object? parameter)
    {
        if (Alerts.GetAlertByType(type) is { } alert) return alert.GetAlertState(parameter);
        Log.Error($"Couldn't find {type} in Alert Service");
        return AlertStateType.None;
    }

    private AlertStateType Show(AlertStateType state)
    {
        _icon.Sprite = Pictures.TryGetValue(state, out var key) ? Sprite.Get(key) : null;
        _icon.Active = state != AlertStateType.None;
        State = state;
        return state;
    }
}
