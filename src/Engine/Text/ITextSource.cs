namespace Engine.Text;

/// <summary>A text that may change by itself, such as a caption that follows the language.</summary>
public interface ITextSource
{
    /// <summary>Read once a frame by every label that shows it: the same instance must come back while nothing changed.</summary>
    string Text { get; }
}
