namespace Engine.Input;

/// <summary>One world's keyboard state: the events that were reported, and the keys as the current frame sees them.</summary>
internal sealed class KeyboardState
{
    public Queue<(Key Key, string Text, bool IsDown)> Reported { get; } = new();
    public HashSet<Key> Held { get; } = [];
    public HashSet<Key> GoneDown { get; } = [];
    public HashSet<Key> GoneUp { get; } = [];
    public List<Keystroke> Strokes { get; } = [];
    public ITextInput? FocusedInput { get; set; }

    public void BeginFrame()
    {
        GoneDown.Clear();
        GoneUp.Clear();
        Strokes.Clear();
        while (Reported.TryDequeue(out var report))
        {
            if (report.IsDown) Strokes.Add(new Keystroke(report.Key, report.Text, Held.Contains(Key.Shift), Held.Contains(Key.Control)));
            if (report is { IsDown: true, Key: not Key.None } && Held.Add(report.Key)) GoneDown.Add(report.Key);
            if (!report.IsDown && Held.Remove(report.Key)) GoneUp.Add(report.Key);
        }
    }
}
