namespace Tarnwick.Utils;

/// <summary>A number with a range, of which a slider shows only the part round the value.</summary>
public partial struct DynamicRangeFloat(float min, float max, float value) : ICfgCustom
{
    private float _value = value;

    /// <summary>The page shows the fields for the range.</summary>
    private bool _showRange;

    public float Min { get; private set; } = min;

    public float Max { get; private set; } = max;

    public float DynamicMin { get; private set; } = min;

    public float DynamicMax { get; private set; } = max;

    /// <summary>A value beyond the range widens it.</summary>
    public float Value
    {
        readonly get => _value;
        set
        {
            Min = MathF.Min(Min, value);
            Max = MathF.Max(Max, value);
            _value = value;
            UpdateRange(1);
        }
    }

    public readonly CfgEncoder Encode() =>
        new CfgEncoder().Add_IfNotEpsilon("m", Min).Add_IfNotEpsilon("v", _value).Add_IfNotEpsilon("x", Max);

    public void DecodeTag(string key, CfgData data)
    {
        if (key == "m") Min = data.ToFloat();
        if (key == "x") Max = data.ToFloat();
        if (key == "v") Value = data.ToFloat();
    }

    // What is 0 has no entry.
    public void DecodeInternal(CfgData data)
    {
        (Min, _value, Max) = (0, 0, 0);
        new CfgDecoder(data).DecodeTagsFor(ref this);
        DynamicMin = Min;
        DynamicMax = Max;
    }

    /// <summary>Makes the shown part that many times as wide, with the value in its middle.</summary>
    public void UpdateRange(float by)
    {
        var half = (DynamicMax - DynamicMin) * by / 2;
        DynamicMin = MathF.Max(Min, _value - half);
        DynamicMax = MathF.Min(Max, _value + half);
    }
}
