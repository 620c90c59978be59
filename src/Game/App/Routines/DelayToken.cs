namespace Game.App.Routines;

/// <summary>Other code waits until this is done.</summary>
public interface IToken
{
    bool IsDone { get; }
}

/// <summary>A token that can be released before it is done.</summary>
public interface IDisposableToken : IToken, IDisposable
{
    bool IsDisposed { get; }
}

/// <summary>Makes other code wait until it is disposed.</summary>
public partial class DelayToken(string? reason) : IDisposableToken
{
    public Action? onChange;

    public bool IsManaged
    {
        get;
        set
        {
            field = value;
            onChange?.Invoke();
        }
    } = true;

    public bool IsNotDone
    {
        get;
        set
        {
            field = value;
            onChange?.Invoke();
        }
    } = true;

    public bool IsDone => !IsNotDone;

    public bool IsDisposed => !IsManaged;

    public void Dispose()
    {
        IsNotDone = false;
        IsManaged = false;
    }

    public override string ToString() => string.IsNullOrEmpty(reason) ? "Unnamed" : reason;
}

/// <summary>Checks lists of tokens, and removes released tokens from them.</summary>
public static class DelaTokenExtensions
{
    public static void RemoveDisposed<T>(this List<T> tokens) where T : IDisposableToken? =>
        tokens.RemoveAll(static token => token is null || token.IsDisposed);

    /// <summary>Returns true when every token that was not released is done.</summary>
    public static bool AllDisposed<T>(this List<T> tokens) where T : IDisposableToken?
    {
        for (var i = tokens.Count - 1; i >= 0; i--)
        {
            var token = tokens[i];
            if (token is null || token.IsDisposed) tokens.RemoveAt(i);
            else if (!token.IsDone) return false;
        }
        return true;
    }
}
