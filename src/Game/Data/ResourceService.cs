using System.Reflection;
using Game.Data.Server;

namespace Game.Data;

/// <summary>Loads all balance tables and returns the values of general settings.</summary>
public sealed partial class ResourceService(DownloadedPrototypeFileProvider provider) : IService, IInitializable, ILoading
{
    private const string Timers = "ResourceService";

    private readonly Dictionary<object, object?> _settings = [];
    private Task? _tables;

    public ResourceService() : this(new ResourcesPrototypeFileProvider()) { }

    public ResourceService(IPrototypeFileProvider shipped) : this(new DownloadedPrototypeFileProvider(shipped)) { }

    public LoadingState LoadingState { get; private set; }

    /// <summary>Begins to load the shipped tables on a worker thread, while the other services are created.</summary>
    public void Prepare()
    {
        if (!BootstrapInstaller.instance.Config.DownloadBalance) _tables = Task.Run(LoadTables);
    }

    public void Initialize()
    {
        LoadingState = LoadingState.Loading;
        if (DownloadDataFromServer.IsSwitchedOn())
        {
            DownloadAndLoad().Forget();
            return;
        }

        if (_tables is null) LoadTables();
        else _tables.GetAwaiter().GetResult();
        Const.PlayerPrefs.BalanceName.SetValue(Get(Const.Settings.BalanceVersion));
        CreateAdCharge();
    }

    /// <summary>The types as which the game reads the rows of a table; none for a table that it does not load.</summary>
    internal static List<Type> RowTypesOf(string tableName) =>
    [
        .. typeof(ResourceService).GetProperties()
            .Where(property => property.GetCustomAttribute<TableAttribute>()?.FileName == tableName)
            .Select(property => property.PropertyType.GenericTypeArguments.FirstOrDefault() ?? typeof(LocalizationStringData)),
    ];

    /// <summary>
    /// The value of a general setting. The first result is cached, even if it is the fallback because the tables were not loaded yet.
    /// </summary>
    public T Get<T>(Const.Settings.Key.KeyGeneric<T> key)
    {
        if (_settings.TryGetValue(key, out var cached)) return (T)cached!;

        var value = Read(key);
        _settings[key] = value;
        return value;
    }

    private T Read<T>(Const.Settings.Key.KeyGeneric<T> key)
    {
        if (!GeneralSettingsPrototype.TryGet(key.ValueKey, out var row)) return key.FallbackReturnValue;
        try
        {
            return key.Convert(row.Value);
        }
        catch (Exception exception)
        {
            Log.Error($"Couldn't convert {row.Value} ({key.ValueKey}) to {typeof(T).Name}. Defaulting to {key.FallbackReturnValue}");
            Log.Exception(exception);
            return key.FallbackReturnValue;
        }
    }

    private async Task DownloadAndLoad()
    {
        // No message can be sent before all services are initialised.
        await Wait.NextFrame;
        using (StartupTimers.InList(Timers, "Server balance: downloading and parsing to JSON"))
            provider.HasDownload = await DownloadDataFromServer.TryUpdate();
        LoadTables();
        CreateAdCharge();
    }

    internal void LoadTables()
    {
        using var timer = StartupTimers.InList(Timers, "Server balance: Load To Services");
        foreach (var property in typeof(ResourceService).GetProperties().OrderBy(property => property.MetadataToken))
        {
            if (property.GetCustomAttribute<TableAttribute>() is { } table) ((IRepository)property.GetValue(this)!).Load(table.FileName);
        }
    }

    private void CreateAdCharge()
    {
        using (StartupTimers.InList(Timers, "ChargePrototype"))
        {
            ChargePrototype.Data[Const.Settings.Ads.Charge] = new()
            {
                ID = Const.Settings.Ads.Charge,
                MaxCharges = Get(Const.Settings.Ads.ChargesMax),
                SecondsToRecharge = Get(Const.Settings.Ads.ChargesRechargeSeconds),
                StartingValue = Get(Const.Settings.Ads.ChargesStartingValue),
            };
        }
        LoadingState = LoadingState.Loaded;
    }
}
