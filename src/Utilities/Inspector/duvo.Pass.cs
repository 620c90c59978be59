namespace Tarnwick.Inspect;

/// <summary>
/// Draws developer pages. A page is run at least once a frame; each run is a pass. It calls one method for each of its controls, from top
/// to bottom, which returns whether the user has just changed the control. Controls fill a line until <see cref="Nl()"/>.
/// </summary>
public static partial class duvo
{
    public const int PLAYTIME_GUI_WIDTH = 400;
    public const int defaultButtonSize = 26;
    public const string NEW_ELEMENT = "new_element";

    /// <summary>Something has changed in this pass. From then on, every value editor reports a change.</summary>
    public static bool globChanged { get => Pass.IsChanged; internal set => Pass.IsChanged = value; }

    /// <summary>The pages are drawn over the running game. Widths and colours depend on it.</summary>
    public static bool PaintingGameViewUI
    {
        get => Pass.Mode == DuvoPaintingMode.PlayAreaGui;
        set => Pass.Mode = value ? DuvoPaintingMode.PlayAreaGui : DuvoPaintingMode.EditorInspector;
    }

    public static int letterSizeInPixels => PaintingGameViewUI ? 10 : 9;

    private static PassState Pass => World.Local<PassState>();

    /// <summary>The width that is left beside controls of that width.</summary>
    public static int RemainingLength(int otherElements) =>
        (PaintingGameViewUI ? PLAYTIME_GUI_WIDTH : (int)Screen.CanvasSize.X) - otherElements;

    /// <summary>What the controls of one pass share.</summary>
    internal sealed class PassState
    {
        public bool IsChanged { get; set; }

        public bool IsLineOpen { get; set; }

        /// <summary><see cref="Gui.Changed"/> before the current value editor drew its control.</summary>
        public bool WasChangedBefore { get; set; }

        /// <summary>How many foldouts each subject has had so far in this pass. See <see cref="Gui.Subject"/>.</summary>
        public Dictionary<int, int> FoldoutCounts { get; } = [];

        public (int Subject, int Number) NextFoldout => (Gui.Subject, FoldoutCounts.GetValueOrDefault(Gui.Subject));

        public (int Subject, int Number)? OpenFoldout { get; set; }

        public DuvoPaintingMode Mode { get; set; }

        public StateToken IsFoldedOutOrEntered { get; set; }

        public object? Target { get; set; }

        public int LastNeedAttentionIndex { get; set; }

        /// <summary>Written by a page within the current one.</summary>
        public string? NestedWarning { get; set; }

        public duvo.BackgroundStyle? NextBackground { get; set; }
    }
}

/// <summary>Where pages are drawn. Only the game's own window draws here.</summary>
public enum DuvoPaintingMode { EditorInspector, PlayAreaGui }
