namespace Tarnwick.Utils;

/// <summary>Stores a sparse map of colours as tagged text, with one entry for each index.</summary>
public static class ExtensionsForGenericCountless
{
    public static CfgEncoder Encode(this Countless<Color>? c)
    {
        var encoder = new CfgEncoder();
        if (c is null) return encoder;

        var colors = c.GetAllObjs(out var indexes);
        foreach (var (index, color) in indexes.Zip(colors)) encoder.Add(CfgEncoder.Decimal(index), color);
        return encoder;
    }

    public static void ToCountless(this CfgData data, out Countless<Color> c)
    {
        var colors = c = new Countless<Color>();
        data.ToDelegate((tag, color) => colors[new CfgData(tag).ToInt()] = color.ToColor());
    }
}
