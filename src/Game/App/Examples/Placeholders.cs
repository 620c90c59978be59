using Game.Data.Server;

namespace Game.App.Examples;

/// <summary>Tells whether the player has signed in, and with which key.</summary>
public interface IAuthenticationService
{
    bool IsAuthenticate { get; }

    string AuthenticateKey { get; }
}

/// <summary>For trying out screens that need a signed-in player. It checks nothing, so the game must never bind it.</summary>
public sealed class MockAuthenticationService : IAuthenticationService
{
    public bool IsAuthenticate => true;

    public string AuthenticateKey => "EMPTY";
}

/// <summary>The shortest possible balance record.</summary>
public sealed record TestData(string ID = "", string name = "") : IId;

/// <summary>A server's reply with its time and the country of the caller.</summary>
public sealed record TimeResponse(int uk = 0, int di = 0, string ts = "", string country_code = "");

/// <summary>Registers a device by asking for the time.</summary>
public sealed class ApiRegistrationMessage : MessageCommand<ApiRegistrationMessage.Response>
{
    public ApiRegistrationMessage(string countryCode, string deviceModel, string deviceOs, string deviceId) : base("get_time")
    {
        RequestFields["country_code"] = countryCode;
        RequestFields["device_model"] = deviceModel;
        RequestFields["device_os"] = deviceOs;
        RequestFields["device_id"] = deviceId;
    }

    public override bool NeedsAuth => false;

    public sealed class Response : ResponseBase;
}

/// <summary>A place for a command that makes a build.</summary>
public sealed class BuildCommand;

/// <summary>A scene's component that refers to the view of the log.</summary>
public sealed class UIState : Component
{
    public Component? logScroller { get; set; }
}

/// <summary>Marks scenes that need an input system. It does nothing.</summary>
public sealed class InputSystemWarning : Component;
