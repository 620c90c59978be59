namespace Engine.Text;

/// <summary>The proportions of each lettering, as multiples of the text's size.</summary>
internal static class LetteringMeasures
{
    /// <summary>How far the second copy of the rim lies below the first.</summary>
    public const float Drop = 0.06f;

    /// <summary>From the middle of a line down to its baseline: half the height of a capital.</summary>
    public const float Baseline = 0.36f;

    public static float Rim(float size) => size >= 36 ? 0.245f : 0.215f;

    extension(Lettering lettering)
    {
        /// <summary>The width of the stroke round each letter, and just as much space between letters.</summary>
        public float Stroke => lettering switch { Lettering.Fat => 0.075f, Lettering.Flat => 0.03f, _ => 0 };

        public float SpriteSize => lettering == Lettering.Plain ? 1.3f : 1.4f;
    }
}
