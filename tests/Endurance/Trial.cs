namespace Endurance;

/// <summary>One way to wear the game out. Every class derived from it is a command, under its name in lower case.</summary>
internal abstract class Trial
{
    public static IReadOnlyDictionary<string, Trial> All { get; } = TwSharp.GetTypesAssignableFrom<Trial>()
        .ToDictionary(kind => kind.Name.ToLowerInvariant(), kind => (Trial)Activator.CreateInstance(kind)!);

    public abstract int FullCount { get; }

    public abstract void Run(int count, int seed, Findings findings);

    protected static void Require(bool holds, string fault)
    {
        if (!holds) throw new FaultException(fault);
    }
}

/// <summary>The game has fallen short of what a trial requires.</summary>
internal sealed class FaultException(string message) : Exception(message);
