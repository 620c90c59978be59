using Game.Screens.Main.MainMenu;
using Game.Screens.Main.TopBars;

namespace Game.Screens.Main.Career;

/// <summary>The list of jobs with their skills.</summary>
public sealed partial class CareerWindowView : SecondaryScreen
{
    public override ViewType Type => ViewType.CareerWindowView;

    // Kept in memory: late in the game it has about eighty skill cells, which take long to create.
    public override bool CacheMe => true;

    protected override GameObject Layout()
    {
        var frame = new WindowFrame(Texts.UiCareerTitle)
        {
            TopBar = Nested(new TopCommonView()),
            Backdrop = Nested(new CarearListViewAnimated { Place = Place.Inset(top: 212) }),
        };
        frame.CloseButton.GameObject.Add(new TutorialTarget("careerWindowView.closeButton"));
        return frame;
    }
}
