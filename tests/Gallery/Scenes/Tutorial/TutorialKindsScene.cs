using Game.Tutorial.Overlay;

namespace Gallery.Scenes.Tutorial;

/// <summary>Marks, anchors and an overlay that the shipped tutorials do not use.</summary>
internal sealed class TutorialKindsScene : MainScreenScene
{
    private const string Outlined =
        "Type: 'HighlightObjectTutorialStep', HighlighterType: 'empty', HighlightTime: 60, BodyText: 'xyz.career'";

    protected override TestSetup Setup
    {
        get
        {
            var setup = TestSetup.Quiet();
            setup.Tables["tutorial"] = $$"""
                [{ID: 'outline', Steps: [
                    {Id: 'a', {{Outlined}}, AnchorType: 'step38', TailType: 'sideTail', TargetIds: ['mainMenuWindowView.careerButton']}]},
                 {ID: 'free', Steps: [
                    {Id: 'a', Type: 'EmptyTutorialStep', HasFullSizeApplyButton: true, HasShadow: true, BodyText: 'xyz.hello',
                     AnchorType: 'step26', TailType: 'middleTailAngledLeft', TextScaleType: 'Down'}]}]
                """;
            return setup;
        }
    }

    protected override IEnumerable<Step> Steps =>
    [
        new("nothing lit", () => Show("free"), 2),
        new("plain overlay", () =>
        {
            Game.Get<TutorialService>().RegisterView(TutorialViewType.simple, TutorialViewBase.Load<HighlightTutorialView>);
            Show("outline");
        }, 2),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 1, attire: 1, ride: 0, house: 0, coins: 1280);
        Game.Settle();
        Show("outline");
        Game.Run(1);
    }

    private void Show(string tutorial)
    {
        var tutorials = Game.Get<ITutorialService>();
        tutorials.CancelTutorial();
        Game.Run(1);
        tutorials.TryStartTutorial(tutorial);
    }
}
