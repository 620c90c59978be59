using static Game.Data.Server.MessageResponseResultType;

namespace Game.Data.Server.Sending;

/// <summary>Turns the outcome of a send into the success or the failure of the command's operation.</summary>
public static class MessageResultOperationFabric
{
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

        if (outcome == Success && (command.AllGameCodeSuccess || command.ResponseData?.Result?.Code == ResultCode.Success))
            command.OperationResult.Success(command.ResponseData);
        else command.OperationResult.Fail(command.ResponseData);
    }
}
