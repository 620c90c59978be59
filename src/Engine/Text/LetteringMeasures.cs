namespace Engine.Text;

/// <summary>The proportions of each lettering, as multiples of the text's size.</summary>
internal static class LetteringMeasures
{
    /// <summary>The distance from the rim to its second copy below.</summary>
    public const float Drop = 0.06f;

    /// <summary>The distance from the middle of a line to its baseline: half the height of a capital letter.</summary>
    public const float Baseline = 0.36f;

    public static float Rim(float size) => size >= 36 ? 0.21f : 0.19f;

    extension(Lettering lettering)
    {
        /// <summary>The width of the stroke around each letter, which is also added between letters.</summary>
        public float Stroke => lettering == Lettering.Plain ? 0 : 0.03f;

        public float SpriteSize => lettering == Lettering.Plain ? 1.3f : 1.4f;
    }
}
