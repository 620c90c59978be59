using System.Collections;
using System.Globalization;
using Game.Screens.Main.Characters;

namespace Game.Screens.Main.Post;

/// <summary>The player's post about a purchase: a photo, and a counter to which the respect flies.</summary>
public sealed partial class PostWindowView : TypedView
{
    private const int MostHats = 24;

    private Data _request = new();

    public override ViewType Type => ViewType.PostWindowView;

    // Only English uses the 12-hour clock.
    private static string ClockFormat => LocalizationUtils.CurrentLanguage == SystemLanguage.English ? "hh:mm tt" : "HH:mm";

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public override bool CanCloseView() => true;

    /// <summary>Counts up to <paramref name="target"/>: in about two seconds, but by at least one in each frame.</summary>
    public IEnumerator RespectAnimation(int target)
    {
        _hats.Spawn(new UiAnimationRequest(_crowd), Math.Min(target, MostHats), valuePerIcon: 0);
        for (var shown = 0; shown < target;)
        {
            shown = Math.Min(target, shown + Math.Max(1, (int)(Time.DeltaTime * target * 0.5)));
            _respectEarned.Text = shown.ToShortOxaString();
            yield return null;
        }
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups($"Pop Up {Type}");
        BindClick(_closeButton, ForceCloseView);
        if (data is not Data) Log.Error("The post window has no data");
        _request = data as Data ?? new Data();
        Log.Guard(_request.OnOpenedAction, this);

        var item = _request.Item;
        _portrait.Fill(Shop.Avatar, context);
        _userName.Text = $"@{Player.DisplayName}";
        _time.Text = LifeCycle.GameDateTime.ToString(ClockFormat, CultureInfo.InvariantCulture);
        _photo.Fill(item, context);
        _caption.Words = item is null ? "" : new LocalizationConst($"{item.ID}.post");

        StopRoutines();
        _respectEarned.Text = "0";
        context.OnFinished.Add(() => StartRoutine(RespectAnimation(item?.RespectAdded ?? 0)));
    }

    protected override void ForceCloseView()
    {
        // Cleared before it runs, so that a second click does not run it again.
        var closed = _request.OnCloseAction;
        _request = new Data();
        Log.Guard(closed, this);
        base.ForceCloseView();
    }
}
