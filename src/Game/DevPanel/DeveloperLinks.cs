namespace Game.DevPanel;

/// <summary>The addresses of the project's documents. The developer panel hides those that are empty.</summary>
public sealed record DeveloperLinks
{
    public string Documentation { get; init; } = "";
    public string PrototypesSheet { get; init; } = "";
    public string Trello { get; init; } = "";
    public string Localization { get; init; } = "";
}
