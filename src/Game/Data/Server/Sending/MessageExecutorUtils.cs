namespace Game.Data.Server.Sending;

/// <summary>Sends commands to the servers.</summary>
public interface IMessageExecutorService : IService
{
    /// <summary>Returns at once; the outcome arrives in the command's operation result.</summary>
    void PushMessage<TResponse>(MessageCommand<TResponse> command, ServerSetting? serverSetting) where TResponse : class, IResponse;
}

/// <summary>The way from a command to the executor.</summary>
public static class MessageExecutorUtils
{
    public static void Initialize(IMessageExecutorService executor) => World.Local<Holder>().Executor = executor;

    public static void Push<TResponse>(MessageCommand<TResponse>? command, ServerSetting? serverSetting) where TResponse : class, IResponse
    {
        var executor = World.Local<Holder>().Executor;
        if (executor is null) Log.Error("_messageExecutorService is NULL");
        if (command is null) Log.Error($"{typeof(TResponse).Name} Command is null");
        else executor?.PushMessage(command, serverSetting);
    }

    private sealed class Holder
    {
        public IMessageExecutorService? Executor { get; set; }
    }
}
