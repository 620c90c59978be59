namespace Ulv.Tools.Functional;

/// <summary>The unit value, which stands for "no result".</summary>
public static class F
{
    public static ValueTuple Unit() => default;
}

/// <summary>Converts an action to a function that returns the unit value.</summary>
public static class ActionExt
{
    public static Func<T, ValueTuple> ToFunc<T>(this Action<T> action) => value =>
    {
        action(value);
        return F.Unit();
    };
}

/// <summary>Runs a function or an action over a sequence.</summary>
public static class EnumerableExt
{
    public static IEnumerable<TResult> Map<T, TResult>(this IEnumerable<T> list, Func<T, TResult> func) => list.Select(func);

    public static IEnumerable<ValueTuple> ForEach<T>(this IEnumerable<T> ts, Action<T> action) => ts.Map(action.ToFunc()).ToList();
}
