namespace Game.Screens.Main.Work;

/// <summary>
/// Keeps its GameObject, a child of the bar, at the end of the bar's fill. It rocks while it moves, and jumps back when the bar starts
/// again.
/// </summary>
public sealed class RidesBar(Bar bar) : Component
{
    private const float HopSeconds = 0.45f;
    private const float HopHeight = 18;
    private const float WaddleDegrees = 5;
    private const float StepsPerBar = 8;

    private float _share;
    private float _hop = 1;
    private Vector2 _end, _takeOff;

    protected override void OnEnabled()
    {
        _share = 0;
        _hop = 1;
    }

    protected override void LateUpdate()
    {
        if (bar.Share < _share - 0.5f)
        {
            _hop = 0;
            _takeOff = _end;
        }
        _share = bar.Share;
        _end = bar.EndOfFill + new Vector2(-4, 4);
        _hop = MathF.Min(1, _hop + Time.DeltaTime / HopSeconds);

        var lift = new Vector2(0, 4 * HopHeight * _hop * (1 - _hop));
        GameObject.LocalPosition = Vector2.Lerp(_takeOff, _end, Ease.InOutSine.At(_hop)) + lift;
        GameObject.Rotation = WaddleDegrees * MathF.Sin(_share * StepsPerBar * MathF.Tau);
    }
}
