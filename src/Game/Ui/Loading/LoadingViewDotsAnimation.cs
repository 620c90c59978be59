/*
 * Lifts each child along a triangle wave around the position stored in OnCreated, so hops don't
 * add up and later changes to those positions are overwritten.
 */
namespace Game.Ui.Loading;

/// <summary>Makes the children of its object hop, one after another.</summary>
public sealed class LoadingViewDotsAnimation : Component
{
    private Vector2[] _restingPositions = [];

    /// <summary>Dots per second.</summary>
    public float AnimationSpeed { get; init; } = 3;

    public float JumpHeight { get; init; } = 10;

    protected override void OnCreated() => _restingPositions = [.. GameObject.Children.Select(dot => dot.Position)];

    protected override void Update()
    {
        // With three dots the phase runs from 0 to 3.5, and dot i peaks at i + 1. At 1.5 the first
        // two are both 10 up, half of the peak of 2 * 10.
        var phase = (float)(Time.Elapsed * AnimationSpeed % (_restingPositions.Length + 0.5));
        for (var i = 0; i < _restingPositions.Length; i++)
        {
            var height = 2 * JumpHeight * Mathf.Clamp01(1 - MathF.Abs(phase - (i + 1)));
            GameObject.Children[i].Position = _restingPositions[i] + new Vector2(0, height);
        }
    }
}
