using System.Collections;
using System.Globalization;

namespace Game.Screens.Main.Post;

/// <summary>The player's post about a purchase: a photo, and a crowd that takes its hats off.</summary>
public sealed partial class PostWindowView : TypedView
{
    private const int MostHats = 24;

    private Data _request = new();

    public override ViewType Type => ViewType.PostWindowView;

    // Of our languages only English tells the time in two rounds of twelve hours.
    private static string ClockFormat => LocalizationUtils.CurrentLanguage == SystemLanguage.English ? "hh:mm tt" : "HH:mm";

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public override bool CanCloseView() => true;

    /// <summary>A large amount takes two seconds; a small one rises by one in every frame.</summary>
    public IEnumerator RespectAnimation(int target)
    {
        _hats.Spawn(new UiAnimationRequest(_crowd), Math.Min(target, MostHats), valuePerIcon: 0);
        for (var shown = 0; shown < target;)
        {
            shown = Math.Min(target, shown + Math.Max(1, (int)(Time.DeltaTime * target * 0.5)));
            _respectEarned.Text = shown.ToReadableString();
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
        _userName.Text = $"@{Player.Name}";
        _time.Text = LifeCycle.GameDateTime.ToString(ClockFormat, CultureInfo.InvariantCulture);
        _photo.Fill(item, context);
        _caption.Text = item is null ? "" : LocalizationUtils.GetLocalizedString($"{item.ID}.post");

        StopRoutines();
        _respectEarned.Text = "0";
        context.OnFinished.Add(() => StartRoutine(RespectAnimation(item?.RespectAdded ?? 0)));
    }

    protected override void ForceCloseView()
    {
        // Taken away first, so that a second click finds nothing to run.
        var closed = _request.OnCloseAction;
        _request = new Data();
        Log.Guard(closed, this);
        base.ForceCloseView();
    }
}
