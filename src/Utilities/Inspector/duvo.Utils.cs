namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Estimates widths from the number of letters.</summary>
    public static partial class Utils
    {
        private const int ShortestText = 30;

        public static GuiOption GuiMaxWidthOption => Gui.MaxWidth(PLAYTIME_GUI_WIDTH);

        /// <param name="fontSize">1 or less stands for the usual size.</param>
        public static int ApproximateLength(string? text, int fontSize = -1)
        {
            if (text.IsNullOrEmpty()) return 1;
            if (fontSize <= 1) fontSize = letterSizeInPixels;

            var length = text.Length * fontSize;
            if (PaintingGameViewUI && length > PLAYTIME_GUI_WIDTH) return PLAYTIME_GUI_WIDTH;

            // Enumerable.Count would allocate for every button in every pass.
            var capitals = 0;
            foreach (var letter in text)
            {
                if (char.IsUpper(letter)) capitals++;
            }

            return Math.Max(ShortestText, length + (int)(capitals * fontSize * 0.5f));
        }

        /// <summary>The estimated width, limited to the largest width of a control.</summary>
        public static int GuiMaxWidthFrom(string? text, int fontSize = -1) =>
            Math.Min(ApproximateLength(text, fontSize), PLAYTIME_GUI_WIDTH);

        /// <summary>The estimated width of a button with that text.</summary>
        public static GuiOption GuiMaxWidthOptionFrom(string? text, GuiStyle? style = null)
        {
            var width = GuiMaxWidthFrom(text, (int)(style?.FontSize ?? -1)) + (style ?? Gui.Skin.Button).Padding.Horizontal;
            return Gui.MaxWidth(Math.Min(width, PLAYTIME_GUI_WIDTH));
        }

        /// <summary>Whether a list contains components, which an editor could pick from the scene.</summary>
        public static bool IsComponentType<T>(IList<T?> list, int index)
        {
            if (!typeof(T).IsAssignableTo(typeof(Component))) return false;

            GameObject? picked = null;
            if (!Edit(ref picked)) return true;

            list[index] = picked!.Components.OfType<T>().FirstOrDefault();
            if (list[index] is null) GameView.ShowNotification($"{typeof(T).ToDuvoStringType()} Component not found");
            return true;
        }
    }
}
