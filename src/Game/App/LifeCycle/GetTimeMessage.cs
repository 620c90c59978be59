using Game.Data.Server;

namespace Game.App.LifeCycle;

/// <summary>Requests the server's time and the time of the device's last log-in.</summary>
public sealed class GetTimeMessage : MessageCommand<GetTimeMessage.Response>
{
    public GetTimeMessage(string countryCode, string deviceModel, string deviceOs, string deviceId) : base("get_new_time")
    {
        RequestFields["country_code"] = countryCode;
        RequestFields["device_model"] = deviceModel;
        RequestFields["device_os"] = deviceOs;
        RequestFields["device_id"] = deviceId;
    }

    public override bool NeedsAuth => false;

    /// <summary>Both times are Unix seconds.</summary>
    public sealed record Times(long ServerTime, long LastLoggedIn, MessageResult? Result);

    public sealed class Response : IResponse
    {
        public Times? Data { get; init; }

        /// <summary>The result that the server sent inside <see cref="Data"/>; setting it has no effect.</summary>
        public MessageResult? Result { get => Data?.Result; set { } }
    }
}
