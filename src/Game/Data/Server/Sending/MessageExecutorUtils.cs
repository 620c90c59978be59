namespace Game.Data.Server.Sending;

/// <summary>Sends commands to the servers.</summary>
public interface IMessageExecutorService : IService
{
    /// <summary>Starts sending and returns at once. The command's <c>OperationResult</c> gets the outcome.</summary>
    void PushMessage<TResponse>(MessageCommand<TResponse> command, ServerSetting? serverSetting) where TResponse : class, IResponse;
}

/// <summary>Passes commands to the executor of the current world.</summary>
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
