using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.Career;

/// <summary>The ladder of jobs with their skills.</summary>
public sealed partial class CareerWindowView : SecondaryScreen
{
    public override ViewType Type => ViewType.CareerWindowView;

    // Late in the game the ladder has some eighty skill cells.
    public override bool CacheMe => true;

    protected override GameObject Layout() => new WindowFrame(Texts.UiCareerTitle)
    {
        TopBar = Nested(new TopCommonView()),
        Backdrop = Nested(new CarearListViewAnimated { Place = Place.Inset(top: 212) }),
    };
}
