using static Game.Data.Server.MessageResponseResultType;

namespace Game.Data.Server.Sending;

/// <summary>Decides by the HTTP status whether a response is parsed, ends the sending or leads to another attempt.</summary>
public static class ServerResponseValidator
{
    public static MessageResponseResultType CheckResponse(WebReply reply, MessageLog log)
    {
        var code = reply.Status switch
        {
            _ when reply.IsRefused => PlexoWebRequestWasNotDone,
            null => NoInternet,
            0 => ServerNotAvailable,
            401 => AuthorizationError,
            403 => PermissionError,
            404 => NotFoundError,
            422 => ValidationError,
            429 => DuplicateMessage,
            503 => TechnicalError,
            >= 400 => ServerCrash,
            _ => Success,
        };
        log.AppendResultString(code switch
        {
            Success => "",
            NoInternet or PlexoWebRequestWasNotDone => reply.Failure,
            ServerCrash => $"{reply.Failure}\n{reply.Text}",
            _ => $"Response Code {reply.Status} {reply.Failure}",
        });
        return code;
    }

    /// <summary>Whether no further attempt is made.</summary>
    public static bool IsFinal(MessageResponseResultType code) =>
        code is not (NoInternet or ServerCrash or ServerNotAvailable or UnknownError or DuplicateMessage);

    /// <summary>Whether the body is parsed and decides the result.</summary>
    public static bool IsParsed(MessageResponseResultType code) =>
        IsFinal(code) && code is not (TechnicalError or AuthorizationError or PlexoWebRequestWasNotDone);
}
