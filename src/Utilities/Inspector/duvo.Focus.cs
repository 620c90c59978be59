using System.Runtime.CompilerServices;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const string NoControl = "_";

    /// <summary>The name of the control that has the keyboard focus. Setting it moves the focus to the control of that name.</summary>
    public static string FocusedName
    {
        get => Gui.FocusedControlName;
        set => Gui.FocusControl(value);
    }

    /// <summary>The system's clipboard.</summary>
    public static string CopyPasteBuffer
    {
        get => Device.Clipboard;
        set => Device.Clipboard = value;
    }

    /// <summary>Names the next control for <see cref="FocusedName"/>.</summary>
    public static void NameNextForFocus(string name) => Gui.SetNextFieldName(name);

    /// <summary>
    /// Up to the end of the scope, the controls are about one object. That tells them apart from those with the same labels on other pages
    /// and rows.
    /// </summary>
    internal static SubjectScope StartSubject(int id)
    {
        var outer = Gui.Subject;
        Gui.Subject = HashCode.Combine(outer, id);
        return new SubjectScope(outer);
    }

    internal static int IdOf<T>(T subject)
    {
        if (typeof(T).IsPrimitive || subject is string) return subject!.GetHashCode();

        // An edit makes another value of a struct, which would close its foldout. So only their places tell structs apart.
        return typeof(T).IsValueType ? 0 : RuntimeHelpers.GetHashCode(subject);
    }

    internal readonly struct SubjectScope(int outer) : IDisposable
    {
        public void Dispose() => Gui.Subject = outer;
    }

    /// <summary>Removes the keyboard focus from the field that has it.</summary>
    public static void UnFocus() => FocusedName = NoControl;

    /// <param name="hint">What the text is, for the notification.</param>
    public static void SetCopyPasteBuffer(string value, string hint = "", bool sendNotificationIn3Dview = true)
    {
        CopyPasteBuffer = value;
        if (sendNotificationIn3Dview) GameView.ShowNotification("{0} Copied to clipboard".F(hint));
    }
}
