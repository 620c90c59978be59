/*
 * Holds the state of an asynchronous operation and lets callers wait for it by task, routine or
 * stream. Success or Fail stores the response and sets the status. End must follow, because it
 * alone releases the routines that yield this object. WaitComplete watches only the status and
 * does not depend on End.
 */
using System.Collections;

namespace Game.Data.Server;

/// <summary>The status of an operation.</summary>
public enum OperationStatusType { InProcess, Success, Fail }

/// <summary>The result of an asynchronous operation. A routine can yield it to wait for the end.</summary>
public class OperationResult(OperationStatusType status) : IEnumerator
{
    public ReactiveProperty<OperationStatusType> StatusType { get; } = new(status);

    public ReactiveProperty<bool> OperationIsCompleteCell { get; } = new();

    object? IEnumerator.Current => null;

    public bool IsSuccess() => StatusType.Value == OperationStatusType.Success;

    public bool IsFail() => StatusType.Value == OperationStatusType.Fail;

    public bool InProcess() => StatusType.Value == OperationStatusType.InProcess;

    public Task WaitComplete() => InProcess() ? Wait.While(InProcess).AsTask() : Task.CompletedTask;

    public IEnumerator WaitOperationEnd() => this;

    bool IEnumerator.MoveNext() => !OperationIsCompleteCell.Value;

    void IEnumerator.Reset() => throw new NotSupportedException();
}

/// <summary>The result of an operation with a server's response.</summary>
public sealed class OperationResult<T>(OperationStatusType status) : OperationResult(status) where T : class, IResponse
{
    /// <summary>
    /// Each read creates a new operation that has already failed, so WaitComplete returns at once.
    /// </summary>
    public static OperationResult<T> Empty => new(OperationStatusType.Fail);

    public T? Result { get; private set; }

    /// <summary>The result code of the response; never <see cref="ResultCode.Success"/> for a failed operation.</summary>
    public ResultCode Code
    {
        get
        {
            var code = Result?.Result?.Code ?? ResultCode.Fail;
            // A response can carry code 200 although the operation failed, for example after an
            // HTTP error. Fail is reported then.
            return IsFail() && code == ResultCode.Success ? ResultCode.Fail : code;
        }
    }

    public Subject<OperationResult<T>> OperationSuccessStream { get; } = new();

    public Subject<OperationResult<T>> OperationFailStream { get; } = new();

    public Subject<OperationResult<T>> OperationEndStream { get; } = new();

    public void Start() => StatusType.Value = OperationStatusType.InProcess;

    public void Success(T? response)
    {
        Result = response;
        // Subscribers can read Result here, but the status changes only after they have run.
        OperationSuccessStream.OnNext(this);
        StatusType.Value = OperationStatusType.Success;
    }

    public void Fail(T? response)
    {
        Result = response;
        // Here the status changes before the stream fires, so subscribers already see IsFail.
        StatusType.Value = OperationStatusType.Fail;
        OperationFailStream.OnNext(this);
    }

    public void End()
    {
        // These subscribers run before the routines that yield this object can go on.
        OperationEndStream.OnNext(this);
        OperationIsCompleteCell.Value = true;
    }
}
