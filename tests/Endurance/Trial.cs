namespace Endurance;

/// <summary>An endurance test. Every derived class is a command, with its name in lower case.</summary>
internal abstract class Trial
{
    public static IReadOnlyDictionary<string, Trial> All { get; } = TwSharp.GetTypesAssignableFrom<Trial>()
        .ToDictionary(kind => kind.Name.ToLowerInvariant(), kind => (Trial)Activator.CreateInstance(kind)!);

    public abstract int FullCount { get; }

    public abstract void Run(int count, int seed, Findings findings);

    protected static void Require(bool condition, string fault)
    {
        if (!condition) throw new FaultException(fault);
    }
}

/// <summary>The game does not meet a requirement of a trial.</summary>
internal sealed class FaultException(string message) : Exception(message);
