namespace Engine.Puppets;

/// <summary>A bone's difference from its set-up pose. <paramref name="Turn"/> is in degrees, clockwise.</summary>
internal readonly record struct BonePose(Vector2 Shift, float Turn, Vector2 Scale, float Alpha)
{
    public static readonly BonePose Rest = new(Vector2.Zero, 0, Vector2.One, 1);

    public static BonePose Lerp(BonePose from, BonePose to, float t) => new(
        Vector2.Lerp(from.Shift, to.Shift, t), float.Lerp(from.Turn, to.Turn, t),
        Vector2.Lerp(from.Scale, to.Scale, t), float.Lerp(from.Alpha, to.Alpha, t));

    public BonePose With(BonePose other) => new(Shift + other.Shift, Turn + other.Turn, Scale * other.Scale, Alpha * other.Alpha);
}

/// <summary>A pose at one moment, reached with <paramref name="Ease"/>. A slot without a picture keeps that of the other clips.</summary>
internal sealed record KeyFrame(float At, Ease Ease, BonePose[] Bones, string?[] Pictures);

/// <summary>A named animation from key frame to key frame.</summary>
public sealed class Clip
{
    private readonly KeyFrame[] _keys;

    internal Clip(string name, KeyFrame[] keys)
    {
        Name = name;
        _keys = keys;
    }

    public string Name { get; }

    public float Duration => _keys[^1].At;

    internal IEnumerable<string> Pictures => _keys.SelectMany(key => key.Pictures).OfType<string>();

    internal void Sample(float seconds, BonePose[] bones, string[] pictures)
    {
        var index = 0;
        while (index < _keys.Length - 1 && _keys[index + 1].At <= seconds) index++;
        var from = _keys[index];
        var to = _keys[Math.Min(index + 1, _keys.Length - 1)];
        var share = to.Ease.At(Mathf.InverseLerp(from.At, to.At, seconds));
        for (var i = 0; i < bones.Length; i++) bones[i] = BonePose.Lerp(from.Bones[i], to.Bones[i], share);
        for (var i = 0; i < pictures.Length; i++) pictures[i] = from.Pictures[i] ?? pictures[i];
    }
}
