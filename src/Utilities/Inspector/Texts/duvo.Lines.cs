namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int SpaceWidth = 10;

    public static string EnvironmentNl => Environment.NewLine;

    /// <summary>Has no effect: lines are not indented here.</summary>
    public static int IndentLevel
    {
        get => 0;
        set { }
    }

    /// <summary>Opens a line if none is open. Every control that stands in a line calls it first.</summary>
    public static void CheckLine()
    {
        if (Pass.IsLineOpen) return;

        Pass.IsLineOpen = true;
        Gui.BeginHorizontal();
    }

    /// <summary>The controls until its end share a part of the line, so that those of several lines stand in columns.</summary>
    /// <param name="width">Null for what the rest of the line leaves.</param>
    internal static ColumnScope StartColumn(int? width = null)
    {
        CheckLine();
        Gui.BeginHorizontal(width is { } exact ? Gui.Width(exact) : Gui.ExpandWidth());
        return default;
    }

    /// <summary>Ends the line. Without an open one it does nothing, so that there are no empty rows.</summary>
    public static void Nl()
    {
        if (!Pass.IsLineOpen) return;

        Pass.IsLineOpen = false;
        Gui.EndHorizontal();
    }

    public static ChangesToken Nl(this ChangesToken token)
    {
        Nl();
        return token;
    }

    /// <summary>Runs the action if something changed, then ends the line.</summary>
    public static ChangesToken Nl(this ChangesToken token, Action? onChanged) => token.OnChanged(onChanged).Nl();

    public static StateToken Nl(this StateToken token)
    {
        Nl();
        return token;
    }

    public static TextToken Nl(this TextToken token)
    {
        Nl();
        return token;
    }

    public static TextToken Nl(this TextLabel label) => label.Write().Nl();

    public static TextToken Nl(this Icon icon, int size) => icon.Draw(size).Nl();

    public static TextToken Nl(this Icon icon, string? hint, int size) => icon.Draw(hint, size).Nl();

    /// <summary>Ends the line if the last header or foldout is open.</summary>
    public static void Nl_ifEntered()
    {
        if (IsFoldedOut) Nl();
    }

    public static void Nl_ifNotEntered()
    {
        if (!IsFoldedOut) Nl();
    }

    public static StateToken Nl_ifEntered(this StateToken token)
    {
        Nl_ifEntered();
        return token;
    }

    public static StateToken Nl_ifNotEntered(this StateToken token)
    {
        Nl_ifNotEntered();
        return token;
    }

    public static void space()
    {
        CheckLine();
        Gui.Space(SpaceWidth);
    }

    /// <inheritdoc cref="IndentLevel"/>
    public static IDisposable Indent(int width = 1) => TwSharp.DisposableAction(() => UnIndent(width));

    /// <inheritdoc cref="IndentLevel"/>
    public static void UnIndent(int width = 1) => IndentLevel -= width;

    /// <summary>Has no effect, because the game's window is redrawn in every frame.</summary>
    public static void RepaintEditor() { }

    /// <summary>Ends a column.</summary>
    internal readonly struct ColumnScope : IDisposable
    {
        public void Dispose() => Gui.EndHorizontal();
    }
}
