namespace Engine.Sound.Synthesis;

/// <summary>A reverb of four delay lines with coprime lengths, which feed back into each other through a low-pass filter.</summary>
internal sealed class Reverb
{
    private const float Feedback = 0.72f;
    private const float Brightness = 0.35f;
    private const float Wet = 0.13f;

    // Added to the input, because processors are very slow with the subnormal numbers that a fading echo would reach.
    private const float MinInput = 1e-15f;

    private readonly float[][] _lines = [new float[1093], new float[1553], new float[1987], new float[2411]];
    private Vector4 _filtered;
    private long _position;

    public void Apply(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            var echoes = new Vector4(Tap(0), Tap(1), Tap(2), Tap(3));
            _filtered = Vector4.Lerp(_filtered, echoes, Brightness);
            var input = new Vector4((frame.X + frame.Y) / 2 + MinInput);
            var feedback = (_filtered - new Vector4(Vector4.Sum(_filtered) / 2)) * Feedback;
            for (var line = 0; line < _lines.Length; line++) Tap(line) = feedback[line] + input[line];
            frame += new Vector2(_filtered.X - _filtered.Z, _filtered.Y - _filtered.W) * Wet;
            _position++;
        }
    }

    private ref float Tap(int line) => ref _lines[line][_position % _lines[line].Length];
}
