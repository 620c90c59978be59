/*
 * Steps a world's tweens in order of creation and removes finished ones only after the loop, so
 * callbacks may add or kill tweens meanwhile.
 */
namespace Engine.Tweens;

/// <summary>Updates one world's tweens.</summary>
internal sealed class TweenRunner
{
    private readonly List<Tween> _tweens = [];

    public void Add(Tween tween) => _tweens.Add(tween);

    public void KillAll(IDestroyable owner)
    {
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            if (_tweens[i].BelongsTo(owner)) _tweens[i].Kill();
        }
    }

    public void Step(FrameTime time)
    {
        // Tweens added by a callback first step next frame.
        for (int i = 0, count = _tweens.Count; i < count; i++) _tweens[i].Step(time);
        _tweens.RemoveAll(static tween => tween.IsDone);
    }
}
