using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data.Server.Sending;

/// <summary>Reads a reply's body into the command's response. It touches only that command, so it may run on a worker.</summary>
public static class MessageResponseParser
{
    public static MessageResponseResultType ParseResult<TResponse>(string json, MessageCommand<TResponse> command)
        where TResponse : class, IResponse
    {
        if (ReadObject(json, command.MessageLog) is not { Count: > 0 } body) return MessageResponseResultType.JsonInvalid;
        try
        {
            var response = body.ToObject<TResponse>();
            response?.Result = new MessageResult(ResultCode.Success);
            (command.ResponseData, command.JsonResponse) = (response, body);
            return MessageResponseResultType.Success;
        }
        catch (Exception exception)
        {
            Log.Error(exception.ToString());
            command.MessageLog.AppendResultString(exception.ToString());
            return MessageResponseResultType.ExceptionInDataProcessing;
        }
    }

    private static JObject? ReadObject(string json, MessageLog log)
    {
        try
        {
            var body = JObject.Parse(json);
            log.AppendResultString(json);
            return body;
        }
        catch (JsonException exception)
        {
            log.AppendResultString(exception.ToString());
            return null;
        }
    }
}
