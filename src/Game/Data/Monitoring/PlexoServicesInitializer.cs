namespace Game.Data.Monitoring;

/// <summary>What the game needs of an online-services SDK. None is built in, so the shipped game starts none.</summary>
public interface IOnlineServices
{
    Task Initialize(string environment);
}

/// <summary>Starts the online services once and remembers how that went; the game goes on either way.</summary>
public sealed class PlexoServicesInitializer(IOnlineServices services) : Singleton.BehaniourBase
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
