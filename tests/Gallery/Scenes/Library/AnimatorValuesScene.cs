/*
 * Moves a picture of a dog with an Animator whose states work out each pose from the share of
 * their length that has passed. The steps set parameters through the AnimatorValue fields, and the
 * states read them back by name, so the names in both places have to match. Build creates the
 * animator and has to run before any step acts.
 */
namespace Gallery.Scenes.Library;

/// <summary>A dog whose moves follow four handles: how high it bounces, whether it runs, how often it rolls over, and a jump.</summary>
internal sealed class AnimatorValuesScene : Scene
{
    private const float Ground = 420;

    private readonly AnimatorValue.Float _bounce = new("bounce", 60);
    private readonly AnimatorValue.Bool _running = new("running", false);
    private readonly AnimatorValue.Integer _rolls = new("rolls", 0);
    private readonly AnimatorValue.Trigger _jump = new("jump");
    private readonly Image _dog = new("hosts/corgi") { Place = Place.BottomCentre(Ground, 420, 420) };
    private readonly Label _caption = new("", Style.Heading) { Place = Place.Top(160, sides: 60) };
    /// <summary>
    /// Null until Build. The steps may be made earlier, because their lambdas read the field when
    /// they run.
    /// </summary>
    private Animator _animator = null!;

    protected override IEnumerable<Step> Steps =>
    [
        Shown("A bounce of 200", () => _bounce.SetOn(200, _animator), 0.5),
        Shown("Running", () => _running.SetOn(true, _animator), 0.3),
        Shown("Running with three rolls", () => _rolls.SetOn(3, _animator), 0.4),
        Shown("A jump", () => _jump.SetOn(_animator), 0.35),
        Shown("All handles at their defaults", () => new AnimatorValue.Base[] { _bounce, _running, _rolls, _jump }.Reset(_animator), 1.5),
    ];

    protected override void Build()
    {
        // Jump waits for its trigger and Run for its condition, while Rest has neither and is what
        // remains when both are idle.
        _animator = new Animator(
            new AnimatorState("Jump", 0.7f, share => Pose(0, Arc(share) * 900, 0)) { Trigger = "jump" },
            new AnimatorState("Run", 1, Run) { When = animator => animator.GetBool("running"), Loops = true },
            new AnimatorState("Rest", 1, share => Pose(0, Arc(share) * _animator.GetFloat("bounce"), 0)) { Loops = true });
        _dog.GameObject.Add(_animator);
        _caption.Text = "At rest";
        Show(new Image("scenes/road") { Fit = ImageFit.Cover }, _dog, _caption);
    }

    /// <summary>
    /// A parabola from 0 up to 1 and back to 0. A share of 0.25 gives 0.75, so a bounce of 200
    /// stands at 150 there.
    /// </summary>
    private static float Arc(float share) => 4 * share * (1 - share);

    /// <summary>
    /// One sway to each side, four hops and the set number of rolls in each loop. At a share of
    /// 0.125 with three rolls, x is about 212, y is 40 and the turn is -135 degrees. Whole rolls
    /// end upright, so the loop closes without a jump.
    /// </summary>
    private void Run(float share) =>
        Pose(MathF.Sin(share * MathF.Tau) * 300, Arc(share * 4 % 1) * 40, -360 * share * _animator.GetInteger("rolls"));

    private void Pose(float x, float y, float degrees)
    {
        // Half the height is added because the position is taken as the picture's middle: a height
        // of 420 puts it at 630 when y is 0.
        _dog.GameObject.Position = new Vector2(x, Ground + _dog.GameObject.Height / 2 + y);
        _dog.GameObject.Rotation = degrees;
    }

    private Step Shown(string caption, Action act, double seconds) => new(caption, () =>
    {
        _caption.Text = caption;
        act();
    }, seconds);
}
