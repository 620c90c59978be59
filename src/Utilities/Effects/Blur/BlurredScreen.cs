namespace Tarnwick.SpecialEffects;

/// <summary>Images that show the pictures of the <see cref="ScreenBlurController"/>, each at its own place on the screen.</summary>
public static class BlurredScreen
{
    /// <summary>The blurred background: the ground of a popup.</summary>
    public static Image Background() => new() { Material = new Material("Effects/Background") };

    /// <summary>The latest picture as it is being processed: what a change hides behind.</summary>
    public static Image Cover() => new() { Material = new Material("Effects/Cover") };
}
