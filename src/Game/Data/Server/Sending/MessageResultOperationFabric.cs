/*
 * Closes a command's OperationResult from the ResponseResultType that sending left on it. An
 * undefined value throws before the operation ends; otherwise some failures are logged, and then
 * either Success or Fail is called with the response data.
 */
using static Game.Data.Server.MessageResponseResultType;

namespace Game.Data.Server.Sending;

/// <summary>Ends the command's operation with success or failure, depending on the result of sending.</summary>
public static class MessageResultOperationFabric
{
    /// <summary>
    /// An outcome without an entry, such as PermissionError, still fails but is not logged here.
    /// </summary>
    private static readonly Dictionary<MessageResponseResultType, string> LoggedFailures = new()
    {
        [None] = "NoneMessageResultOperation",
        [NoInternet] = "NoConnectionMessageResultOperation",
        [TechnicalError] = "TechnicalResultOperation",
        [JsonInvalid] = "JsonInvalidMessageResultOperation",
        [AuthorizationError] = "AuthFailMessageResultOperation",
    };

    public static void ApplyResult<TResponse>(MessageCommand<TResponse> command) where TResponse : class, IResponse
    {
        var outcome = command.ResponseResultType;
        if (!Enum.IsDefined(outcome)) throw new ArgumentOutOfRangeException(nameof(command), outcome, "There is no such outcome.");
        if (LoggedFailures.TryGetValue(outcome, out var failure)) Log.Error($"{command.GetType().FullName} {failure}");

        // With AllGameCodeSuccess even null ResponseData succeeds; without it, null fails.
        if (outcome == Success && (command.AllGameCodeSuccess || command.ResponseData?.Result?.Code == ResultCode.Success))
            command.OperationResult.Success(command.ResponseData);
        else command.OperationResult.Fail(command.ResponseData);
    }
}
