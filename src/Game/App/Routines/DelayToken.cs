namespace Game.App.Routines;

/// <summary>Something that others wait for.</summary>
public interface IToken
{
    bool IsDone { get; }
}

/// <summary>A token that its holder can give up.</summary>
public interface IDisposableToken : IToken, IDisposable
{
    bool IsDisposed { get; }
}

/// <summary>A named "not done yet", held while something else must wait and released by disposing it.</summary>
public class DelayToken(string? reason) : IDisposableToken
{
    public Action? onChange;

    public bool IsManaged { get; set { field = value; onChange?.Invoke(); } } = true;

    public bool IsNotDone { get; set { field = value; onChange?.Invoke(); } } = true;

    public bool IsDone => !IsNotDone;

    public bool IsDisposed => !IsManaged;

    public void Dispose()
    {
        IsNotDone = false;
        IsManaged = false;
    }

    public override string ToString() => string.IsNullOrEmpty(reason) ? "Unnamed" : reason;
}

/// <summary>Tests of token lists that sweep out released tokens on the way.</summary>
public static class DelaTokenExtensions
{
    public static void RemoveDisposed<T>(this List<T> tokens) where T : IDisposableToken? =>
        tokens.RemoveAll(static token => token is null || token.IsDisposed);

    /// <summary>True when every token that is still held is done.</summary>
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
