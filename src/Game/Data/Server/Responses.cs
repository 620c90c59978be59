using Newtonsoft.Json;

namespace Game.Data.Server;

/// <summary>The codes of a server's verdict.</summary>
public enum ResultCode { Fail = 0, Success = 200 }

/// <summary>How the sending of a message ended.</summary>
public enum MessageResponseResultType
{
    None, Success, NoInternet, ServerCrash, ServerNotAvailable, TechnicalError, JsonInvalid, UnknownError, ExceptionInDataProcessing,
    PlexoWebRequestWasNotDone, AuthorizationError, PermissionError, NotFoundError, ValidationError, ClientSideProcessingError,
    DuplicateMessage,
}

/// <summary>What a server answers.</summary>
public interface IResponse
{
    MessageResult? Result { get; set; }
}

/// <summary>The server's own verdict inside a response.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record MessageResult(ResultCode Code = ResultCode.Fail, string? message = null);

/// <summary>A response that holds nothing but the verdict.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public class ResponseBase : IResponse
{
    public virtual MessageResult? Result { get; set; }
}
