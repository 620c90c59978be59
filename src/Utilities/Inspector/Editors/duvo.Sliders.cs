using System.Globalization;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int SliderLabelWidth = 150;
    private const int SliderValueWidth = 60;

    public static ChangesToken Edit(ref float val, float min, float max) => Slide(ref val, min, max, out _);

    public static ChangesToken Edit_01(ref float val) => Edit(ref val, 0, 1);

    public static ChangesToken Edit_01(this TextLabel label, ref float val)
    {
        label.FallbackWidthFraction(LabelFraction).TryWrite();
        return Edit_01(ref val);
    }

    /// <summary>With a label, the slider reaches up to the value when that lies beyond the end.</summary>
    public static ChangesToken Edit(this TextLabel label, ref float val, float min, float max)
    {
        label.WriteWithValue(val.ToString("F3", CultureInfo.InvariantCulture));
        return Edit(ref val, min, Math.Max(max, val));
    }

    public static ChangesToken Edit(this Icon icon, ref float val, float min, float max)
    {
        icon.Draw(defaultButtonSize);
        return Edit(ref val, min, max);
    }

    public static ChangesToken Edit(ref int val, int minInclusive, int maxInclusive) => SlideWhole(ref val, minInclusive, maxInclusive);

    public static ChangesToken Edit(this TextLabel label, ref int val, int min, int max)
    {
        label.WriteWithValue(ToNumberText(val));
        return Edit(ref val, min, max);
    }

    public static ChangesToken Edit(ref uint val, uint min, uint max) => SlideWhole(ref val, min, max);

    public static ChangesToken Edit(this TextLabel label, ref uint val, uint min, uint max)
    {
        label.WriteWithValue(ToNumberText(val));
        return Edit(ref val, min, max);
    }

    public static ChangesToken Edit(ref double val, double min, double max)
    {
        var isWithinFloats = Math.Abs(val) < float.MaxValue && Math.Abs(min) < float.MaxValue && Math.Abs(max) < float.MaxValue;
        if (isWithinFloats)
        {
            var position = (float)val;
            var token = Slide(ref position, (float)min, (float)max, out var isMoved);
            if (isMoved) val = position;
            return token;
        }

        // Works on a quarter of each value, because max - min could overflow.
        var start = min / 4;
        var length = max / 4 - start;
        var share = (float)((val / 4 - start) / length);
        var shareToken = Slide(ref share, 0, 1, out var isShareMoved);
        if (isShareMoved) val = (start + length * share) * 4;
        return shareToken;
    }

    public static ChangesToken Edit(this TextLabel label, ref double val, double min, double max)
    {
        label.WriteWithValue(ToNumberText(val));
        return Edit(ref val, min, max);
    }

    // A given width is that of the label alone. Without one, the least width lines up sliders with short labels, and keeps each in its
    // place while its value changes.
    private static void WriteWithValue(this TextLabel label, string value)
    {
        if (!PaintingGameViewUI)
        {
            label.TryWrite();
            return;
        }

        var text = $"{label} [{value}]";
        var width = label.GotWidth ? label.Width + SliderValueWidth : Math.Max(SliderLabelWidth, Utils.GuiMaxWidthFrom(text));
        (label with { Label = text, Width = width }).TryWrite();
    }

    private static ChangesToken SlideWhole<T>(ref T val, T min, T max) where T : INumberBase<T>
    {
        var position = float.CreateTruncating(val);
        var token = Slide(ref position, float.CreateTruncating(min), float.CreateTruncating(max), out var isMoved);
        if (isMoved) val = T.CreateTruncating(position);
        return token;
    }

    // Callers with other types write back only when isMoved is true, because converting to float and back rounds.
    private static ChangesToken Slide(ref float val, float min, float max, out bool isMoved)
    {
        _START();
        var position = Gui.HorizontalSlider(val, min, max, Utils.GuiMaxWidthOption);
        var token = _END(out isMoved);
        if (isMoved) val = position;
        return token;
    }
}
