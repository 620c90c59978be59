using System.Diagnostics;
using System.Text;
using Newtonsoft.Json;

namespace Engine.Platform;

/// <summary>
/// The preferences in memory and in their file. While the file exists but cannot be read, nothing is written; the changes made meanwhile
/// are added to it later. What fails is tried again, also on closing.
/// </summary>
internal sealed class PreferenceStore : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan FirstPause = TimeSpan.FromMilliseconds(100), LongestPause = TimeSpan.FromSeconds(5);

    private readonly Dictionary<string, string?> _values = [];
    private readonly GuardedFile? _file =
        World.Current.Options.DataFolder is { } folder ? new(Path.Combine(folder, "preferences.json")) : null;
    private readonly TaskCompletionSource _loaded = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly CancellationTokenSource _closing = new();
    private readonly Lock _accessing = new();
    private readonly Stopwatch _sinceStart = Stopwatch.StartNew();
    private Task _work = Task.CompletedTask;
    private bool _isChanged, _isCleared, _hasFailed;

    public PreferenceStore()
    {
        if (_file is null) _loaded.SetResult();
        else if (!TrySynchronise()) WorkInBackground();
    }

    public Task Loaded => _loaded.Task;

    public bool IsWorthWaitingFor => !Loaded.IsCompleted && _sinceStart.Elapsed < Patience;

    public bool TryGet(string key, out string? value)
    {
        lock (_values) return _values.TryGetValue(key, out value);
    }

    public void Set(string key, string value)
    {
        lock (_values)
        {
            if (_values.TryGetValue(key, out var old) && old == value) return;
            _values[key] = value;
            _isChanged = true;
        }

        WorkInBackground();
    }

    /// <inheritdoc cref="Preferences.TryChange"/>
    public Task<bool> TryChange(string key, Func<string?, string> change)
    {
        if (_file is null)
        {
            TryGet(key, out var old);
            Set(key, change(old));
            return Task.FromResult(true);
        }

        var changing = Task.Run(() => ChangeInFile(key, change));
        _work = Task.WhenAll(_work, changing);

        // The backup does not have the change yet.
        WorkInBackground();
        return changing;
    }

    public void Clear()
    {
        lock (_values)
        {
            _values.Clear();
            _isChanged = _isCleared = true;
        }

        WorkInBackground();
    }

    public void Dispose()
    {
        _closing.Cancel();
        _work.Wait();
        var waited = Stopwatch.StartNew();
        while (!TrySynchronise() && _isChanged && waited.Elapsed < Patience) Thread.Sleep(FirstPause);
    }

    // Not on the main thread: a busy disk can block for 200 ms.
    private void WorkInBackground()
    {
        if (_file is not null) _work = _work.ContinueWith(_ => Synchronise(), TaskScheduler.Default).Unwrap();
    }

    private async Task Synchronise()
    {
        var pause = FirstPause;
        while (!_closing.IsCancellationRequested && !TrySynchronise())
        {
            await Task.Delay(pause, _closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            pause = pause * 2 < LongestPause ? pause * 2 : LongestPause;
        }
    }

    private async Task<bool> ChangeInFile(string key, Func<string?, string> change)
    {
        using var hurry = CancellationTokenSource.CreateLinkedTokenSource(_closing.Token);
        hurry.CancelAfter(Patience);
        while (!TryAccess(file => Write(file, key, change, hurry.Token)))
        {
            if (hurry.IsCancellationRequested) return false;
            await Task.Delay(FirstPause, hurry.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }

        return true;
    }

    /// <summary>Returns whether the stored values are known and the file has all changes.</summary>
    private bool TrySynchronise() => TryAccess(Write);

    private bool TryAccess(Action<GuardedFile> write)
    {
        if (_file is null) return true;

        try
        {
            lock (_accessing)
            {
                if (!Loaded.IsCompleted) Read(_file);
                write(_file);
            }

            _hasFailed = false;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!_hasFailed) Log.Warning($"The preferences will be read or written later: {exception.Message}");
            _hasFailed = true;
            return false;
        }
    }

    private void Read(GuardedFile file)
    {
        var stored = file.Load(Parse, isLastAttempt: _sinceStart.Elapsed > Patience).Content ?? [];
        lock (_values)
        {
            if (!_isCleared) foreach (var (key, value) in stored) _values.TryAdd(key, value);
        }

        _loaded.SetResult();
    }

    // The copy has the same content, not the one before: a purchase that waits for its delivery must be in both.
    private void Write(GuardedFile file)
    {
        byte[] content;
        lock (_values)
        {
            if (!_isChanged) return;
            _isChanged = false;
            content = Format(_values);
        }

        try
        {
            file.Write(stream => stream.Write(content), hurry: _closing.Token);
            SafeFile.Write(file.BackupPath, stream => stream.Write(content), hurry: _closing.Token);
        }
        catch
        {
            lock (_values) _isChanged = true;
            throw;
        }
    }

    private void Write(GuardedFile file, string key, Func<string?, string> change, CancellationToken hurry)
    {
        // The file gets the change first. In the values, other writes could take it to the file after this one has failed.
        byte[] content;
        lock (_values) content = Format(new(_values) { [key] = change(_values.GetValueOrDefault(key)) });
        file.Write(stream => stream.Write(content), hurry: hurry);

        lock (_values)
        {
            // Made again, because the value may have been set meanwhile.
            _values[key] = change(_values.GetValueOrDefault(key));
            _isChanged = true;
        }
    }

    private static byte[] Format(Dictionary<string, string?> values) =>
        Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(values, Formatting.Indented));

    private static Dictionary<string, string?> Parse(string file, byte[] content)
    {
        // Some text editors put a byte order mark before the text, and only a reader skips it.
        using var text = new StreamReader(new MemoryStream(content));
        return JsonConvert.DeserializeObject<Dictionary<string, string?>>(text.ReadToEnd())
            ?? throw new InvalidDataException($"'{file}' is empty.");
    }
}
