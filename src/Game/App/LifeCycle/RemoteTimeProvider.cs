/*
 * Asks the server for the current and the previous log-in time and keeps the time running between
 * requests. GetTimeAsync sends a request and waits, while TakeReply sets the shared state to
 * Finished or back to RequestNotSent, which makes the loop send again. Take stores the reply, and
 * Tick advances the time from there.
 */
using Game.Data.Server;

namespace Game.App.LifeCycle;

/// <summary>Game time from the server, which players cannot change. The shipped game uses <see cref="LocalTimeProvider"/>.</summary>
public sealed partial class RemoteTimeProvider : ITimeProvider
{
    private TimeUpdateStete _state;
    private HistoricTime _timeData;
    private DateTime _now;

    private enum TimeUpdateStete { Uninitialized, RequestNotSent, WaitingReply, Finished }

    public int FailedAttempts { get; private set; }

    public bool IsInitialized => _state == TimeUpdateStete.Finished;

    public async Task GetTimeAsync()
    {
        var server = ServerSetting.Configured;
        var setting = new ServerSetting(server.Url + "/", server.SecretKey, server.Credential);
        // Resetting the state makes IsInitialized false until a new reply arrives, even if an
        // earlier one succeeded. The loop looks once a frame and ends only on success.
        for (_state = TimeUpdateStete.RequestNotSent; !IsInitialized; await Wait.NextFrame)
        {
            if (_state != TimeUpdateStete.RequestNotSent) continue;
            _state = TimeUpdateStete.WaitingReply;
            new GetTimeMessage(TelephonyPlugin.GetCountryCode(), Device.Model, CurrentPlatform.Name, Device.Id).Push(TakeReply, setting);
        }
    }

    /// <summary>
    /// IsValid is false only in a default HistoricTime, so the device's clock answers until the
    /// first reply is taken.
    /// </summary>
    public DateTime GetNow() => _timeData.IsValid ? _now : Clock.Now;

    public void Tick(float seconds) => _now = _now.AddSeconds(seconds);

    public HistoricTime GetHistoricInfo()
    {
        if (!IsInitialized) Log.Error($"Getting Historic Data while state is {_state}");
        return _timeData;
    }

    private void TakeReply(OperationResult<GetTimeMessage.Response> operation)
    {
        var taken = operation.IsSuccess() && Log.Guard(operation.Result!.Data!, Take, this);
        _state = taken ? TimeUpdateStete.Finished : TimeUpdateStete.RequestNotSent;
        // The count is never reset. WaitForTime takes any value above 0 as a lost connection.
        if (!taken) FailedAttempts++;
    }

    private void Take(GetTimeMessage.Times times)
    {
        _timeData = new(DateTimeUtils.UnixTimeStampToDateTime(times.ServerTime), DateTimeUtils.UnixTimeStampToDateTime(times.LastLoggedIn));
        _now = _timeData.LogInTime;
    }
}
