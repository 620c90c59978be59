namespace Game.Progression.Achievements;

/// <summary>Completes with the tutorial step that its row names.</summary>
public sealed class TutorialXCompleted(ITutorialService tutorials) : AchievementStateBase
{
    protected override double Fraction => IsCompleted ? 1 : 0;

    public override void BindUpdate() =>
        Follow(tutorials.TutorialStepCompleted.Where(step => step == TableValue.Text(Prototype.Value)), _ => Complete());
}
