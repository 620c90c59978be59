namespace Game.Economy.Resets;

/// <summary>Resets every resettable service, then those that must come last. One that fails does not stop the others.</summary>
public abstract class ResetServiceBase(DiContainer container) : IResetService, IManualPersistent
{
    public Type SaveType => typeof(string);

    public async Task Reset(ResetType type)
    {
        await ResetByType(type, GetResetComponents());
        foreach (var service in container.ResolveAll<ISecondResetable>()) await ResetGuarded(service, service.Reset);
    }

    /// <summary>In the order of their bindings.</summary>
    public List<IResetable> GetResetComponents() => [.. container.ResolveAll<IResetable>()];

    public abstract Task ResetByType(ResetType type, List<IResetable> services);

    public object GetSave() => "null";

    public void LoadSave(object save) { }

    public void LoadDefaults() { }

    protected static async Task ResetGuarded(object service, Func<Task> reset)
    {
        try
        {
            await reset();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error($"{service.GetType().Name} failed to reset and may have kept some of its progress");
        }
    }
}
