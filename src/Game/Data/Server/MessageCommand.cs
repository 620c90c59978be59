using System.Globalization;
using Game.Data.Server.Sending;

namespace Game.Data.Server;

/// <summary>A message that can be sent. Two commands of the same class are equal, regardless of their values.</summary>
public abstract class MessageCommand<TResponse>(string path) : Message<TResponse>(path) where TResponse : class, IResponse
{
    private Action<OperationResult<TResponse>>? _onComplete;

    public OperationResult<TResponse> OperationResult { get; } = new(OperationStatusType.InProcess);

    /// <summary>The request of the latest attempt.</summary>
    public RequestData? RequestData { get; set; }

    public MessageCommand<TResponse> Add(string name, string value)
    {
        ManualParameters[name] = value;
        return this;
    }

    public MessageCommand<TResponse> Add(string name, int value) => Add(name, value.ToString(CultureInfo.InvariantCulture));

    public MessageCommand<TResponse> Add(string name, bool value) => Add(name, value.ToString());

    public MessageCommand<TResponse> AddEnum<T>(string name, T value) where T : struct, Enum => Add(name, value.ToString());

    /// <summary>Starts sending. A <paramref name="serverSetting"/> also applies to all later messages.</summary>
    public OperationResult<TResponse> Push(Action<OperationResult<TResponse>>? onComplete = null, ServerSetting? serverSetting = null)
    {
        _onComplete = onComplete;
        MessageExecutorUtils.Push(this, serverSetting);
        return OperationResult;
    }

    public void OnComplete()
    {
        Log.Guard(() => _onComplete?.Invoke(OperationResult), this);
        OperationResult.End();
    }

    /// <summary>Override it to create the request yourself. It is called for every attempt.</summary>
    public virtual HttpRequestMessage? GetRequest() => null;

    public override bool Equals(object? other) => other?.GetType() == GetType();

    public override int GetHashCode() => GetType().FullName!.GetHashCode();
}
