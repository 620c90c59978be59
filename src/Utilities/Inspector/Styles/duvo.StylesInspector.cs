/*
 * Lists seven styles as sections that share the index in Sheet.InspectedFont, so one at most is
 * open, with a sample text above its editing page.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static partial class Styles
    {
        /// <summary>The page of the styles, which can be changed while the game runs.</summary>
        public static ChangesToken Inspect()
        {
            var changes = ChangeTrackStart();
            InspectStyle(0, "Clipping Text", ClippingText);
            InspectStyle(1, "Overfloaw text", OverflowText);
            InspectStyle(2, "Text Button", ClickableText);
            InspectStyle(3, "Enter Label", EnterLabel);
            InspectStyle(4, "Exit Label", ExitLabel);
            InspectStyle(5, "Hint Text", HintText);
            InspectStyle(6, "Warning Text", WarningText);
            return changes;
        }

        /// <summary>
        /// The index must be unique: at -1 all headers are drawn, while at 2 only "Text Button" is,
        /// and the other calls return early.
        /// </summary>
        private static void InspectStyle(int index, string caption, DuvoGuiStyle style)
        {
            if (!caption.DuvoLabel().IsEntered(ref Sheet.InspectedFont, index).Nl()) return;

            $"Example text in {caption} style ".DuvoLabel(style).Nl();
            style.Nested_Inspect();
        }
    }
}
