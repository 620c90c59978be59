/*
 * Gives the inspector's messages their texts and draws them as labels and buttons. A call on a Msg
 * goes through Get to the table in Texts, where Of finds the message's map of languages and, on
 * the first request, fills in the English text from MessageTexts. Get then picks the wanted
 * language or else English, and GetText falls back to the message's name, so a control has
 * something to show even without a text. Translate and From write into those same maps.
 */
namespace Tarnwick.Inspect;

/// <summary>The inspector's own texts in English, and buttons and lines that show them.</summary>
public static partial class LazyLocalization
{
    /// <summary>
    /// The key of the English text in each map. Get asks for language 0 by default, so with nothing
    /// stored there Msg.Yes is read from this key and gives "YES".
    /// </summary>
    public const int eng = 10;

    private static TranslationsEnum Texts => World.Local<MessageTexts>();

    /// <summary>Null if the message has no text.</summary>
    public static LazyTranslation? Get(this Msg message) => Texts.Get((int)message);

    /// <summary>The text, or the message's name.</summary>
    public static string GetText(this Msg message) => message.Get()?.Text ?? message.ToString();

    /// <summary>A further explanation, or null if there is none.</summary>
    public static string? GetDescription(this Msg message) => message.Get() is { } translation ? translation.Details : message.ToString();

    /// <summary>
    /// Of registers the built-in English text first, and From then replaces it. As Of does this
    /// once per message, the new text is not overwritten later.
    /// </summary>
    public static void Translate(this Msg message, string english, string? englishDetails = null) =>
        Texts.Of((int)message).From(eng, english, englishDetails);

    /// <summary>Stores a text for a language and returns the same map.</summary>
    public static Countless<LazyTranslation> From(this Countless<LazyTranslation> byLanguage, int language, string text,
        string? details = null)
    {
        // Replaces the language's whole entry, so leaving out the details also drops the earlier
        // ones.
        byLanguage[language] = new LazyTranslation(text, details);
        return byLanguage;
    }

    /// <summary>
    /// The order of the words is fixed: with the built-in texts, Msg.New and Msg.List give "New
    /// List".
    /// </summary>
    public static string F(this Msg first, Msg second) => $"{first.GetText()} {second.GetText()}";

    public static duvo.TextToken Write(this Msg message) => message.GetText().DuvoLabel().Write();

    public static duvo.TextToken Write(this Msg message, int width) => message.GetText().DuvoLabel(width).Write();

    public static duvo.TextToken Write(this Msg message, string tip, int width) => message.GetText().DuvoLabel(tip, width).Write();

    public static duvo.TextToken Nl(this Msg message) => message.Write().Nl();

    public static duvo.TextToken Nl(this Msg message, int width) => message.Write(width).Nl();

    public static duvo.TextToken Nl(this Msg message, string tip, int width) => message.Write(tip, width).Nl();

    public static duvo.ChangesToken Click(this Icon icon, Msg message) => icon.ClickUnFocus(message.GetText());

    /// <summary>
    /// An icon without a picture gives a null sprite here, which is passed on.
    /// </summary>
    public static duvo.ChangesToken ClickUnFocus(this Icon icon, Msg message, int size = duvo.defaultButtonSize) =>
        icon.GetIcon().ClickUnFocus(message.GetText(), size);

    public static duvo.ChangesToken ClickUnFocus(this Icon icon, Msg message, int width, int height) =>
        icon.GetIcon().ClickUnFocus(message.GetText(), width, height);

    /// <summary>A help button that opens the details.</summary>
    public static duvo.ChangesToken DocumentationClick(this LazyTranslation translation) =>
        duvo.FullWindow.DocumentationClickOpen(translation.Details ?? "", translation.Text);

    /// <summary>
    /// A message without a text draws no button and returns the default token.
    /// </summary>
    public static duvo.ChangesToken DocumentationClick(this Msg message) => message.Get()?.DocumentationClick() ?? default;

    public static duvo.ChangesToken WarningDocumentation(this LazyTranslation translation) =>
        duvo.FullWindow.DocumentationWarningClickOpen(translation.Details ?? "", translation.Text);

    /// <summary>A text and what more there is to say about it.</summary>
    public sealed record LazyTranslation(string Text, string? Details = null)
    {
        /// <summary>
        /// Without this, a record would print its type and property names when put into a string.
        /// </summary>
        public override string ToString() => Text;
    }

    /// <summary>The texts of an enumeration by language. Each English one is registered when it is first asked for.</summary>
    public abstract class TranslationsEnum
    {
        /// <summary>
        /// Keyed by the entry's number first, then by language.
        /// </summary>
        private readonly Dictionary<int, Countless<LazyTranslation>> _texts = [];

        /// <summary>The text in that language, else the English one.</summary>
        public LazyTranslation? Get(int entry, int language = 0) => Of(entry)[language] ?? Of(entry)[eng];

        /// <summary>An entry's texts by language.</summary>
        public Countless<LazyTranslation> Of(int entry)
        {
            if (_texts.TryGetValue(entry, out var known)) return known;

            // The map is stored even if there is no English text, so such an entry is asked for
            // only once and Get returns null for it.
            var byLanguage = _texts[entry] = new Countless<LazyTranslation>();
            if (English(entry) is { } english) byLanguage[eng] = english;
            return byLanguage;
        }

        /// <summary>
        /// Return null for an entry without a text; Of then leaves its map empty.
        /// </summary>
        protected abstract LazyTranslation? English(int entry);
    }

    private sealed class MessageTexts : TranslationsEnum
    {
        /// <summary>
        /// An unlisted message gives null and is shown by its name. Listing Msg.New under its own
        /// name still matters: GetText gives "New" either way, but GetDescription then returns null
        /// and not the name.
        /// </summary>
        protected override LazyTranslation? English(int entry) => (Msg)entry switch
        {
            Msg.Texture2D => new("Texture"),
            Msg.RenderTexture => new("Render Texture"),
            Msg.EditDelayed_HitEnter => new("Press Enter to Complete Edit"),
            Msg.InspectElement => new("Inspect element"),
            Msg.HighlightElement => new("Highlight this element in the project"),
            Msg.RemoveFromCollection => new("Remove element from this collection"),
            Msg.AddNewCollectionElement => new("Add New element to a list"),
            Msg.AddEmptyCollectionElement => new("Add NULL/default collection element"),
            Msg.ReturnToCollection => new("Return to collection"),
            Msg.MakeElementNull => new("Null this element."),
            Msg.NameNewBeforeInstancing_1p => new("Name for the new {0} you'll instantiate"),
            Msg.ToolTip => new("ToolTip", "What is this?"),
            Msg.ClickYesToConfirm => new("Click yes to confirm operation"),
            Msg.Yes => new("YES"),
            Msg.No => new("NO"),
            Msg.AreYouSure => new("Are you sure?"),
            Msg.ClickToInspect => new("Click to Inspect"),
            Msg.FinishMovingCollectionElements => new("Finish moving"),
            Msg.MoveCollectionElements => new("Organize collection elements"),
            Msg.TryDuplicateSelected => new("Try duplicate selected items"),
            Msg.TryCopyReferences => new("Try Copy References"),
            Msg.New or Msg.Init or Msg.List or Msg.Collection or Msg.Array or Msg.Dictionary => new(((Msg)entry).ToString()),
            _ => null,
        };
    }
}
