/*
 * Turns the text of a reply into the command's typed response in two steps: reading it as a JSON
 * object, then mapping that object to TResponse. Malformed JSON or a failed mapping is written to
 * the command's MessageLog and returned as a result code instead of being thrown.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data.Server.Sending;

/// <summary>Parses the body of a response. It changes only the command, so it can run on a worker thread.</summary>
public static class MessageResponseParser
{
    public static MessageResponseResultType ParseResult<TResponse>(string json, MessageCommand<TResponse> command)
        where TResponse : class, IResponse
    {
        // "{}" is as invalid as malformed text or an array at the root.
        if (ReadObject(json, command.MessageLog) is not { Count: > 0 } body) return MessageResponseResultType.JsonInvalid;
        try
        {
            var response = body.ToObject<TResponse>();
            // Replaces any Result that the body brought.
            response?.Result = new MessageResult(ResultCode.Success);
            command.ResponseData = response;
            command.JsonResponse = body;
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
