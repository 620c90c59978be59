namespace Game.Ui.Styles;

/// <summary>Materials for pictures, shared so that they draw together.</summary>
public static class Looks
{
    /// <summary>In the tones of what is disabled.</summary>
    public static Material SwitchedOff => World.Local<Shared>().SwitchedOff;

    /// <summary>Flat, in the colour of its graphic.</summary>
    public static Material Silhouette => World.Local<Shared>().Silhouette;

    private sealed class Shared
    {
        public Material SwitchedOff { get; } = new(nameof(SwitchedOff));
        public Material Silhouette { get; } = new(nameof(Silhouette));
    }
}
