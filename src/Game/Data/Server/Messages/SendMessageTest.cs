/*
 * Pushes one small message and logs whether it succeeded, with a value from its response.
 */
using Game.Data.Server;

namespace Core.Server;

/// <summary>Sends a minimal message to test whether the server responds.</summary>
public static class SendMessageTest
{
    /// <summary>
    /// Without a ServerSetting, the message goes to the server of the latest push that gave one, or
    /// else to the default.
    /// </summary>
    public static void Test() => new ApiGetDeviceKeyMessage(Device.Id, CurrentPlatform.Name).Push(operation =>
    {
        Log.Info($"ApiGetDeviceKeyMessage IsSuccess {operation.IsSuccess()}");
        Log.Info(operation.Result?.uk ?? "");
    });

    public sealed class ApiGetDeviceKeyMessage : MessageCommand<ApiGetDeviceKeyMessage.Response>
    {
        /// <summary>
        /// HttpType is left unset, so it is Get, the first value of the enum.
        /// </summary>
        public ApiGetDeviceKeyMessage(string deviceID, string deviceOS) : base("api/get/uniquekey")
        {
            RequestFields["device_id"] = deviceID;
            RequestFields["device_os"] = deviceOS;
        }

        public sealed class Response : ResponseBase
        {
            public string? uk { get; init; }
            public string? di { get; init; }
        }
    }
}
