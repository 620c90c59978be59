namespace Tarnwick.Inspect;

/// <summary>The click that waits for a confirmation. There is at most one.</summary>
internal sealed class ConfirmationDialogue
{
    private string? _tag;
    private object? _targetObject;
    private string _details = "";

    public static ConfirmationDialogue Pending => World.Local<ConfirmationDialogue>();

    public string ConfirmationText => _details.IsNullOrEmpty() ? Msg.AreYouSure.GetText() : _details;

    /// <summary>Replaces the click that was waiting.</summary>
    public void Request(string tag, object? forObject = null, string details = "")
    {
        _tag = tag;
        _targetObject = forObject;
        _details = details;
    }

    public void Close()
    {
        _tag = null;
        _targetObject = null;
    }

    public bool IsRequestedFor(string tag) => tag == _tag;

    public bool IsRequestedFor(string tag, object? obj) => IsRequestedFor(tag) && Equals(_targetObject, obj);
}
