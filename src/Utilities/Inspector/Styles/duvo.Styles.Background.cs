namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static partial class Styles
    {
        /// <summary>Backgrounds of groups of controls. The game's window does not draw them.</summary>
        public static class Background
        {
            /// <summary>The background of the headers of open sections.</summary>
            public static BackgroundStyle ExitLabel => new(new Color(0.4f, 0.4f, 0.4f, 0.3f));

            /// <summary>The background of collections.</summary>
            public static BackgroundStyle List => new(new Color(0.1f, 0.1f, 0.3f, 0.1f));
        }
    }

    /// <inheritdoc cref="Styles.Background"/>
    public sealed record BackgroundStyle(Color Color)
    {
        public GuiStyle Get() => new() { Normal = new(Color.White, Color) };

        /// <summary>Sets the background of the following controls until the result is disposed.</summary>
        public IDisposable SetDisposible() =>
            TwSharp.SetTemporaryValueDisposable(this, static next => DuvoEditorOnly.nextBgStyle = next,
            static () => DuvoEditorOnly.nextBgStyle!);
    }
}
