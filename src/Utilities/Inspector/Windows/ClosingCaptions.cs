/*
 * Chooses the caption of the closing button from the number of popups opened before. The counts 0,
 * 1 and 666 have fixed captions; others draw at random from one of two lists, so two calls with
 * the same count can differ.
 */
namespace Tarnwick.Inspect;

/// <summary>The captions of the button that closes a help text.</summary>
internal static class ClosingCaptions
{
    /// <summary>
    /// Exclusive limit: counts 2 to 19 draw from Usual, 20 and above from Weird, apart from 666.
    /// </summary>
    private const int ShownBeforeWeird = 20;

    /// <summary>
    /// Must keep at least one entry, since Next relies on getting a caption from it.
    /// </summary>
    private static readonly string[] Usual =
    [
        "I understand", "Clear as day", "Roger that", "Without a shadow of a doubt", "Couldn't be more clear", "Totally got it",
        "Well said", "Perfect explanation", "Thanks", "Take me back", "Reading Done", "Thanks", "Affirmative", "Comprehended", "Grasped",
        "I have learned something", "Acknowledged", "I see", "I get it", "I take it as read", "Point taken", "I infer", "Clear message",
        "This was useful", "A comprehensive explanation", "I have my answer", "How do I close this?", "Now I want to know something else",
        "Can I close this Pop Up now?", "I would like to see previous screen please", "This is what I wanted to know",
        "Now I can continue",
    ];

    /// <summary>
    /// In use from the twenty-first popup on, when 20 were opened before.
    /// </summary>
    private static readonly string[] Weird =
    [
        "Nice, this is easier then opening a documentation", "So convenient, thanks!", "Cool, no need to browse Documentation!",
        "Wish getting answers were always this easy", "It is nice to have tooltips like this", "I wonder how many texts are here",
        "Did someone had nothing to do to write this texts?", "This texts are random every time, aren't they?",
        "Why not make this just OK button",
    ];

    /// <param name="shown">How many popups were opened before.</param>
    public static string Next(int shown) => shown switch
    {
        0 => "OK",
        1 => "Got it!",
        666 => "By clicking I confirm to selling my kidney",
        < ShownBeforeWeird => Usual.GetRandom()!,
        _ => Weird.GetRandom()!,
    };
}
