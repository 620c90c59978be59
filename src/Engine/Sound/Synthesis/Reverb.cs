namespace Engine.Sound.Synthesis;

/// <summary>A small soft room: four echoes of unrelated lengths that feed each other and lose their treble on the way.</summary>
internal sealed class Reverb
{
    private const float Feedback = 0.72f;
    private const float Brightness = 0.35f;
    private const float Wet = 0.13f;

    // Keeps a dying tail out of the subnormal floats, on which processors crawl.
    private const float Floor = 1e-15f;

    private readonly float[][] _lines = [new float[1093], new float[1553], new float[1987], new float[2411]];
    private Vector4 _dulled;
    private long _position;

    public void Apply(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            var echoes = new Vector4(Tap(0), Tap(1), Tap(2), Tap(3));
            _dulled = Vector4.Lerp(_dulled, echoes, Brightness);
            var fed = (_dulled - new Vector4(Vector4.Sum(_dulled) / 2)) * Feedback + new Vector4((frame.X + frame.Y) / 2 + Floor);
            for (var line = 0; line < _lines.Length; line++) Tap(line) = fed[line];
            frame += new Vector2(_dulled.X - _dulled.Z, _dulled.Y - _dulled.W) * Wet;
            _position++;
        }
    }

    private ref float Tap(int line) => ref _lines[line][_position % _lines[line].Length];
}
