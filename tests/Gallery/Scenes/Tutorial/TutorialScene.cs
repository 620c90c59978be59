namespace Gallery.Scenes.Tutorial;

/// <summary>A new game, with a picture of every step of every tutorial.</summary>
internal sealed class TutorialScene : Scene
{
    private Newcomer _player = null!;

    protected override IEnumerable<Step> Steps =>
        from tutorial in Game.Tables.TutorialPrototype.Data.Values
        from step in Newcomer.StepsToAnswer(tutorial)
        select new Step(step, () => ShowNextStep(tutorial.ID));

    protected override void Build() => _player = new Newcomer(StartGame(TestGame.Start));

    private void ShowNextStep(string tutorial)
    {
        if (_player.View is not null) _player.Answer();
        if (!_player.Tutorials.TutorialIsRun) _player.Reach(tutorial);
        _player.AwaitStep();
    }
}
