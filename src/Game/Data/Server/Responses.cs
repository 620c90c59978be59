using Newtonsoft.Json;

namespace Game.Data.Server;

/// <summary>The result codes in a response.</summary>
public enum ResultCode { Fail = 0, Success = 200 }

/// <summary>How the sending of a message ended.</summary>
public enum MessageResponseResultType
{
    None, Success, NoInternet, ServerCrash, ServerNotAvailable, TechnicalError, JsonInvalid, UnknownError, ExceptionInDataProcessing,
    PlexoWebRequestWasNotDone, AuthorizationError, PermissionError, NotFoundError, ValidationError, ClientSideProcessingError,
    DuplicateMessage,
}

/// <summary>A response of a server.</summary>
public interface IResponse
{
    MessageResult? Result { get; set; }
}

/// <summary>The result that a response contains.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record MessageResult(ResultCode Code = ResultCode.Fail, string? message = null);

/// <summary>A response that contains only a result.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public class ResponseBase : IResponse
{
    public virtual MessageResult? Result { get; set; }
}
