namespace Game.Data.Reports;

/// <summary>A plain message.</summary>
public sealed record Payload(string? channel, string? username, string text, List<Attachment> attachments);

/// <summary>A text below a message.</summary>
public sealed record Attachment(string text);

/// <summary>The reply to an upload.</summary>
public sealed record SlackFileResponse(bool ok, string? error, SlackFile? file);

/// <summary>An uploaded file.</summary>
public sealed record SlackFile(string? id, string? name);
