using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

public static partial class LogicWrappers
{
    /// <summary>Holds a background task until the main thread collects its result.</summary>
    public sealed partial class TaskResultWaiter<T>(string name) : IGotName, IGotReadOnlyName where T : class?
    {
        private Task<T>? _task;
        private T? _result;

        public TaskResultWaiter(Task<T> task, string? name) : this("") => Set(task, name);

        /// <summary>The state of the task. For <see cref="Other"/>, <see cref="Status"/> has the exact name.</summary>
        public enum StatusEnum { Ready, NotStarted, Yielding, Other }

        public string NameForInspector { get; set; } = name;

        public bool IsRunning => _task is { IsCompleted: false };

        public string Status => GetStatusEnum() switch
        {
            StatusEnum.Other => _task!.Status.ToString(),
            var status => status.ToString(),
        };

        public void Set(Task<T> task, string? name)
        {
            _task = task;
            _result = null;
            NameForInspector = name.IsNullOrEmpty() ? typeof(T).ToDuvoStringType().AddSpacesInsteadOfCapitals() : name;
        }

        /// <summary>Takes the result of a completed task. A failed task throws here, once.</summary>
        public bool TryGetValue([NotNullWhen(true)] out T? val)
        {
            if (_task is { IsCompleted: true } completed)
            {
                _task = null;
                _result = completed.Result;
            }

            val = _result;
            return val is not null;
        }

        public StatusEnum GetStatusEnum() => TryGetValue(out _) ? StatusEnum.Ready : _task?.Status switch
        {
            null => StatusEnum.NotStarted,
            TaskStatus.WaitingForActivation => StatusEnum.Yielding,
            _ => StatusEnum.Other,
        };

        public string GetReadOnlyName() => NameForInspector.IsNullOrEmpty() ? typeof(T).ToDuvoStringType() : NameForInspector;
    }
}
