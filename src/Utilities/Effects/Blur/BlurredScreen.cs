namespace Tarnwick.SpecialEffects;

/// <summary>Images that show the part of a <see cref="ScreenBlurController"/> picture that lies at their own position.</summary>
public static class BlurredScreen
{
    /// <summary>The blurred background, for popups.</summary>
    public static Image Background() => new() { Material = new Material("Effects/Background") };

    /// <summary>The latest picture while it is being processed, for transitions.</summary>
    public static Image Cover() => new() { Material = new Material("Effects/Cover") };
}
