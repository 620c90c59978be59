/*
 * Gathers tasks and child waiters so that one object stands for all of them. The + operators add
 * to the left operand and return that same object, ignoring null. A routine can yield the waiter,
 * because MoveNext returns true while work is left, or run GetCoroutine to get a callback at the
 * end.
 */
using System.Collections;

namespace Game.App.Loading;

/// <summary>Waits for tasks and for other waiters; a routine can yield it.</summary>
public class TaskWaiter : IEnumerator, IDisposable
{
    protected readonly List<TaskWaiter> taskCollectors = [];
    protected readonly List<Task> tasks = [];

    /// <summary>Handles of loaded assets, disposed with the waiter.</summary>
    protected readonly List<IDisposable> addressableHandles = [];

    /// <summary>A task that failed counts as finished.</summary>
    public bool IsComplete
    {
        // Reading this also drops the ended tasks. An empty waiter is complete, and a task added
        // later makes it incomplete again.
        get
        {
            tasks.RemoveAll(static task => task.IsCompleted);
            return tasks.Count == 0 && taskCollectors.TrueForAll(static child => child.IsComplete);
        }
    }

    object? IEnumerator.Current => null;

    public static TaskWaiter operator +(TaskWaiter waiter, Task? task)
    {
        if (task is not null) waiter.tasks.Add(task);
        return waiter;
    }

    public static TaskWaiter operator +(TaskWaiter waiter, List<Task>? more)
    {
        waiter.tasks.AddRange(more ?? []);
        return waiter;
    }

    public static TaskWaiter operator +(TaskWaiter waiter, TaskWaiter? child)
    {
        if (child is not null) waiter.taskCollectors.Add(child);
        return waiter;
    }

    public IEnumerator GetCoroutine(Action? onComplete = null)
    {
        while (!IsComplete) yield return null;
        onComplete?.Invoke();
    }

    /// <summary>
    /// Forgets the tasks without cancelling them. IsComplete is true afterwards, so a routine that
    /// still waits goes on.
    /// </summary>
    public virtual void Dispose()
    {
        taskCollectors.Clear();
        tasks.Clear();
        foreach (var handle in addressableHandles) Log.Guard(handle.Dispose, this);
        addressableHandles.Clear();
    }

    bool IEnumerator.MoveNext() => !IsComplete;

    void IEnumerator.Reset() { }
}
