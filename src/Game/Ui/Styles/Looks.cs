namespace Game.Ui.Styles;

/// <summary>Materials for pictures. Pictures that share a material are drawn in one call.</summary>
public static class Looks
{
    /// <summary>Draws a picture in the greys of disabled controls.</summary>
    public static Material SwitchedOff => World.Local<Shared>().SwitchedOff;

    /// <summary>Draws the shape of a picture in the single colour of its graphic.</summary>
    public static Material Silhouette => World.Local<Shared>().Silhouette;

    private sealed class Shared
    {
        public Material SwitchedOff { get; } = new(nameof(SwitchedOff));
        public Material Silhouette { get; } = new(nameof(Silhouette));
    }
}
