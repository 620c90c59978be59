/*
 * Defines the looks of the inspector's texts and buttons and keeps them once built. Reading a
 * style property calls Get, which finds its DuvoGuiStyle in the StyleSheet under the property's
 * name or adds one with the given generator. The generator runs only when Current first needs a
 * variant for the game's window or the editor, in or out of a list, and it reads InGameView and
 * InList at that moment. Its result is kept, so edits to a variant last, while later changes to
 * the skin do not reach it. InList must therefore be set before rows are drawn.
 */
using System.Runtime.CompilerServices;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The styles of texts and buttons.</summary>
    public static partial class Styles
    {
        // The same for all styles: the GUI indents a whole column by its largest left margin.
        private const float LeftMargin = 4;

        /// <summary>Whether rows of a collection are being drawn.</summary>
        public static bool InList { get => Sheet.InList; set => Sheet.InList = value; }

        /// <summary>
        /// Current picks its variant by the same value, so a generator that reads this builds the
        /// look of the variant being created.
        /// </summary>
        public static bool InGameView => PaintingGameViewUI;

        /// <summary>The background of every fourth row of a collection.</summary>
        public static Color listReadabilityRed => new(1, 0.85f, 0.85f);

        /// <summary>The background of every fourth row of a collection, two rows before the red one.</summary>
        public static Color listReadabilityBlue => new(0.9f, 0.9f, 1);

        public static DuvoGuiStyle ImageButton => Get(static () => Button with { Margin = Sides(1, -3, 1, 1) });

        /// <summary>
        /// RowName copies a variant of this style when its own is first built, so later edits here
        /// do not reach the row names.
        /// </summary>
        public static DuvoGuiStyle ClickableText => Get(static () => Label with
        {
            Wraps = false,
            Clips = true,
            Weight = FontWeight.Bold,
            ContentOffset = Lowered(4),
            Alignment = TextAnchor.MiddleLeft,
            TextColor = ForMode(0xDCDCFF, 0x282828),
        });

        /// <summary>For the names of a collection's elements.</summary>
        internal static DuvoGuiStyle RowName => Get(static () => ClickableText.Current with { Wraps = true });

        public static DuvoGuiStyle ToggleButton => Get(static () => Button with
        {
            Margin = Sides(-13, -13, -10, -10),
            ContentOffset = Lowered(6),
        });

        /// <summary>
        /// Taking the margin from Header gives the label the same left margin of 9 as the section
        /// headers.
        /// </summary>
        public static DuvoGuiStyle ToggleLabel_Off => Get(static () => Label with
        {
            Margin = Header.Margin,
            Wraps = true,
            ContentOffset = Lowered(2),
            TextColor = ForMode(0xFFFFFF, 0x282828),
        });

        /// <summary>
        /// Sets no text colour, so the one of the skin's label stays, unlike in ToggleLabel_Off.
        /// </summary>
        public static DuvoGuiStyle ToggleLabel_On => Get(static () => Label with
        {
            Margin = Header.Margin,
            Wraps = true,
            ContentOffset = Lowered(2),
        });

        public static DuvoGuiStyle ListLabel => Get(static () => Label with
        {
            Margin = Sides(LeftMargin, 1, 6, 1),
            FontSize = 12,
            Clips = true,
            ReadsTags = true,
            Wraps = true,
            Alignment = TextAnchor.MiddleLeft,
            Weight = FontWeight.Bold,
            TextColor = ForMode(0xFFFFFF, 0x2B1E0B),
        });

        /// <summary>
        /// The size is settled when a variant is built: 14 for the two game variants, 12 for the
        /// two editor ones.
        /// </summary>
        public static DuvoGuiStyle EnterLabel => Get(static () => Header with
        {
            FontSize = InGameView ? 14 : 12,
            Weight = FontWeight.Bold,
            TextColor = ForMode(0xFFFFDC, 0x2B1E4D),
        });

        public static DuvoGuiStyle ExitLabel => Get(static () => Header with
        {
            FontSize = 13,
            IsItalic = true,
            TextColor = ForMode(0xA0A0A0, 0x4D4D4D),
        });

        /// <summary>
        /// Starts from a new GuiStyle, so whatever is not set here has that type's defaults and not
        /// the values of the skin's label.
        /// </summary>
        public static DuvoGuiStyle FoldedOutLabel => Get(static () => new GuiStyle
        {
            Margin = Sides(LeftMargin, 10, 10, 10),
            Padding = new Insets(Left: 36),
            FontSize = 12,
            ReadsTags = true,
            Clips = true,
            Alignment = TextAnchor.MiddleLeft,
            Weight = FontWeight.Bold,
            TextColor = ForMode(0xC8DCDC, 0x2B4D21),
        });

        public static DuvoGuiStyle HeaderText => Get(static () => Label with
        {
            Margin = Sides(LeftMargin, 1, 6, 1),
            FontSize = 16,
            Clips = true,
            ReadsTags = true,
            Wraps = false,
            Alignment = TextAnchor.MiddleLeft,
            Weight = FontWeight.Bold,
            TextColor = ForMode(0xFF8080, 0xFF0000),
        });

        /// <summary>
        /// ToGrayBg reads InList while the generator runs. Current keeps list variants apart, so
        /// the grey ends up only in the editor's list variant.
        /// </summary>
        public static DuvoGuiStyle BaldText => Get(static () => ToGrayBg(Label with { Weight = FontWeight.Bold }));

        public static DuvoGuiStyle ClippingText => Get(static () => ToGrayBg(Label with { Clips = true }));

        public static DuvoGuiStyle OverflowText => Get(static () => Label with { Clips = false, Wraps = true, FontSize = 12 });

        public static DuvoGuiStyle HintText => Get(static () => Label with
        {
            Clips = false,
            Wraps = true,
            FontSize = 10,
            IsItalic = true,
            TextColor = ForMode(0xC0C064, 0x40400B),
        });

        public static DuvoGuiStyle WarningText => Get(static () => Label with
        {
            Clips = false,
            Wraps = true,
            FontSize = 13,
            Weight = FontWeight.Bold,
            IsItalic = true,
            TextColor = ForMode(0xFF1414, 0xFF4040),
        });

        public static DuvoGuiStyle HorizontalLine => Get(static () => new GuiStyle
        {
            Margin = Sides(0, 0, 4, 4),
            FixedHeight = 1,
            Normal = new(Color.White, Color.White),
        });

        /// <summary>
        /// ScalableBlueText overwrites the size of 14 before it returns this style.
        /// </summary>
        private static DuvoGuiStyle _scalableBlueText => Get(static () => Label with
        {
            Wraps = false,
            Weight = FontWeight.Bold,
            TextColor = ForMode(0x7878FF, 0x2828FF),
            Margin = Sides(0, 0, 0, -15),
            FontSize = 14,
        });

        /// <summary>
        /// Fetched anew at each use, because a static field would tie all worlds to one sheet.
        /// </summary>
        private static StyleSheet Sheet => World.Local<StyleSheet>();

        /// <summary>
        /// The with expressions copy this style, so the skin's own button keeps its values.
        /// </summary>
        private static GuiStyle Button => Gui.Skin.Button;

        private static GuiStyle Label => Gui.Skin.Label;

        // Shared by EnterLabel and ExitLabel.
        private static GuiStyle Header => new()
        {
            Padding = InGameView ? Sides(0, 0, 5, 5) : Sides(10, 10, 10, 0),
            Margin = InGameView ? Sides(9, 0, 3, 3) : Sides(9, 0, 0, 0),
            ReadsTags = true,
            Clips = true,
            Alignment = TextAnchor.MiddleLeft,
            ContentOffset = new Vector2(0, InGameView ? 0 : -6),
        };

        /// <summary>All callers share this style, so the size applies until the next call.</summary>
        public static DuvoGuiStyle ScalableBlueText(int fontSize)
        {
            var style = _scalableBlueText;
            // Only the variant for the place being drawn is resized; the others keep the size they
            // had.
            style.Current.FontSize = fontSize;
            return style;
        }

        public static DuvoGuiStyle ToggleLabel(bool isOn) => isOn ? ToggleLabel_On : ToggleLabel_Off;

        /// <summary>Gives list rows outside the game's window a grey background.</summary>
        public static GuiStyle ToGrayBg(GuiStyle style) =>
            InList && !InGameView ? style with { Normal = style.Normal with { Background = new Color(0.5f, 0.5f, 0.5f) } } : style;

        /// <summary>
        /// The name defaults to that of the calling property, so HintText is stored under
        /// "HintText". A helper method in between would put all its callers under one key, and they
        /// would share the first one's style.
        /// </summary>
        private static DuvoGuiStyle Get(Func<GuiStyle> generator, [CallerMemberName] string name = "") => Sheet.Get(name, generator);

        private static Color ForMode(uint inGame, uint inEditor) => Color.Hex(InGameView ? inGame : inEditor);

        // The game's window centres the controls of a line by itself.
        private static Vector2 Lowered(float by) => InGameView ? Vector2.Zero : new Vector2(0, by);

        /// <summary>
        /// Insets takes top before right, so the two change places here: Sides(1, -3, 1, 1) becomes
        /// Insets(1, 1, -3, 1).
        /// </summary>
        private static Insets Sides(float left, float right, float top, float bottom) => new(left, top, right, bottom);

        private sealed class StyleSheet
        {
            /// <summary>
            /// Entries are not removed, so a style changed on its page stays changed as long as the
            /// sheet exists.
            /// </summary>
            private readonly Dictionary<string, DuvoGuiStyle> _styles = [];

            /// <summary>The index of the style whose page is open, or -1.</summary>
            public int InspectedFont = -1;

            /// <summary>
            /// Starts as false. It decides which variant Current returns, so it has to be reset
            /// after the rows, or later controls get the list look.
            /// </summary>
            public bool InList { get; set; }

            public DuvoGuiStyle Get(string name, Func<GuiStyle> generator)
            {
                // For a known name the passed generator is ignored. A new style only stores it,
                // and Current runs it later.
                if (!_styles.TryGetValue(name, out var style)) _styles[name] = style = new DuvoGuiStyle(generator);
                return style;
            }
        }
    }
}
