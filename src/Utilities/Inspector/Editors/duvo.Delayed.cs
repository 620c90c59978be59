using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private delegate bool TryRead<T>(string text, out T value);

    /// <summary>A field that changes its value only when Return is pressed.</summary>
    public static ChangesToken EditDelayed(ref int val, int width = TextFieldWidth) =>
        EditHeld(ref val, ToNumberText(val), width, TryParseNumber);

    public static ChangesToken EditDelayed(this TextLabel label, ref int val, int valueWidth = TextFieldWidth)
    {
        label.FallbackHint(Msg.EditDelayed_HitEnter.GetText()).TryWrite();
        return EditDelayed(ref val, valueWidth);
    }

    public static ChangesToken EditDelayed(ref float val, int width = TextFieldWidth) =>
        EditHeld(ref val, ToNumberText(val), width, TryParseNumber);

    public static ChangesToken EditDelayed(this TextLabel label, ref float val)
    {
        label.TryWrite();
        return EditDelayed(ref val);
    }

    /// <summary>A field that changes its value only when Return, or the button beside it, is pressed.</summary>
    public static ChangesToken EditDelayed(ref double val, int width = TextFieldWidth) =>
        EditHeld(ref val, ToNumberText(val), width, TryParseNumber, offersDone: true);

    public static ChangesToken EditDelayed(this TextLabel label, ref double val, int valueWidth = TextFieldWidth)
    {
        label.TryWrite();
        return EditDelayed(ref val, valueWidth);
    }

    public static ChangesToken EditDelayed([NotNullIfNotNull(nameof(val))] ref string? val, int width = TextFieldWidth)
    {
        if (LengthIsTooLong(ref val)) return ChangesToken.False;

        val ??= "";
        return EditHeld(ref val, val, width, static (string text, out string value) => (value = text) is not null);
    }

    public static ChangesToken EditDelayed(this TextLabel label, [NotNullIfNotNull(nameof(val))] ref string? val,
        int valueWidth = TextFieldWidth)
    {
        label.FallbackHint(Msg.EditDelayed_HitEnter.GetText()).TryWrite();
        return EditDelayed(ref val, valueWidth);
    }

    /// <summary>Two whole numbers of which the second is never below the first.</summary>
    public static ChangesToken Edit_Range(this TextLabel label, ref int from, ref int to)
    {
        label.ApproxWidth().TryWrite();
        var changes = ChangeTrackStart();
        if (EditDelayed(ref from)) to = Math.Max(from, to);
        "-".DuvoLabel(10).TryWrite();
        if (EditDelayed(ref to)) from = Math.Min(from, to);
        return changes;
    }

    /// <inheritdoc cref="Edit_Range(TextLabel, ref int, ref int)"/>
    public static ChangesToken Edit_Range(this TextLabel label, ref float from, ref float to)
    {
        label.TryWrite();
        var changes = ChangeTrackStart();
        if (EditDelayed(ref from)) to = Math.Max(from, to);
        "-".DuvoLabel(10).TryWrite();
        if (EditDelayed(ref to)) from = Math.Min(from, to);
        return changes;
    }

    private static ChangesToken EditHeld<T>(ref T val, string valueText, int width, TryRead<T> tryRead, bool offersDone = false)
    {
        CheckLine();
        var draft = World.Local<Draft<T>>();
        if (Gui.DraftField(valueText, draft, Gui.MaxWidth(width)) is not { } typed) return ChangesToken.False;

        // Amounts change all the time. A text that changes is another one, or somebody else has edited it.
        if (val is string && (!Gui.HasKeyboard || draft.ReplacedText != valueText))
        {
            Gui.EndTyping();
            return ChangesToken.False;
        }

        // Does not set globChanged before that: the inspected object changes only when the edit is committed.
        var isCommitted = Gui.Event is { Type: GuiEventType.KeyDown, Key: Key.Enter };
        if (!isCommitted && offersDone && typed != valueText) isCommitted = Icon.Done.Click();
        if (!isCommitted) return ChangesToken.False;

        if (tryRead(typed, out var value)) val = value;
        Gui.EndTyping();
        return SetChangedTrue_Internal();
    }

    /// <summary>The one edit in progress among the fields of a type.</summary>
    private sealed class Draft<T> : GuiDraft;
}
