namespace Game.Data.Monitoring;

/// <summary>The interface to an online-services SDK. The shipped game contains no such SDK.</summary>
public interface IOnlineServices
{
    Task Initialize(string environment);
}

/// <summary>Starts the online services once and stores the outcome. The game continues when that fails.</summary>
public sealed partial class PlexoServicesInitializer(IOnlineServices services) : Singleton.BehaniourBase
{
    public const string ENVIRONMENT = "production";

    public enum InitializationState { NotStarted, Initializing, Error, Done }

    public InitializationState State { get; private set; }

    protected override void OnStarted() => Start().Forget();

    private async Task Start()
    {
        State = InitializationState.Initializing;
        try
        {
            await services.Initialize(ENVIRONMENT);
            State = InitializationState.Done;
        }
        catch (Exception exception)
        {
            State = InitializationState.Error;
            Log.Exception(exception, this);
        }
    }
}
