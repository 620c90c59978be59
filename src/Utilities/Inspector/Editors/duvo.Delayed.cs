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

    /// <summary>The same with a button that has the effect of Return.</summary>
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
        var edit = World.Local<HeldEdit<T>>();
        var place = Pass.ElementIndex++;
        CheckLine();
        var wasChanged = Gui.Changed;
        var text = Gui.TextField(edit.IsFor(place, valueText) ? edit.Text : valueText, Gui.MaxWidth(width));

        // Does not set globChanged: the inspected object changes only when the edit is committed.
        if (Gui.Changed && !wasChanged) edit.Hold(place, valueText, text);
        if (!edit.IsFor(place, valueText)) return ChangesToken.False;

        var isCommitted = Gui.Event is { Type: GuiEventType.KeyDown, Key: Key.Enter };
        if (!isCommitted && offersDone && text != valueText) isCommitted = Icon.Done.Click();
        if (!isCommitted) return ChangesToken.False;

        if (tryRead(edit.Text, out var value)) val = value;
        edit.End();
        return SetChangedTrue_Internal();
    }

    /// <summary>
    /// The one edit in progress among the fields of a type. It belongs to the field at a place, and only while that field has the value
    /// that typing began on.
    /// </summary>
    private sealed class HeldEdit<T>
    {
        private (object? Page, int Index, string ValueText)? _field;

        public string Text { get; private set; } = "";

        public bool IsFor(int place, string valueText) => _field == (Pass.InnermostPage, place, valueText);

        public void Hold(int place, string valueText, string text)
        {
            _field = (Pass.InnermostPage, place, valueText);
            Text = text;
        }

        public void End() => _field = null;
    }
}
