using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.Career;

/// <summary>The ladder of jobs with their skills.</summary>
public sealed partial class CareerWindowView : TypedView
{
    private WindowFrame _frame = null!;

    public override ViewType Type => ViewType.CareerWindowView;

    // Late in the game the ladder has some eighty skill cells.
    public override bool CacheMe => true;

    protected override GameObject Layout() => _frame = new WindowFrame(Texts.UiCareerTitle)
    {
        TopBar = Nested(new TopCommonView()),
        Backdrop = Nested(new CarearListViewAnimated { Place = Place.Inset(top: 212) }),
    };

    protected override void FillInternal(ViewData data, ViewContext context) => BindClick(_frame.CloseButton, TryCloseView);

    protected override void ForceCloseView() => ViewService.Show<MainMenuWindowView.Data>(clearStack: true);
}
