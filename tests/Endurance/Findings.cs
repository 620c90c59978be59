namespace Endurance;

/// <summary>The results of a trial. Faults are printed when they occur, and the figures at the end.</summary>
internal sealed class Findings
{
    private const int MaxFaultLength = 1200;

    private readonly SortedDictionary<string, double> _figures = new(StringComparer.Ordinal);

    public int Faults { get; private set; }

    public void Count(string what) => _figures[what] = _figures.GetValueOrDefault(what) + 1;

    public void KeepLargest(string what, double value) => _figures[what] = Math.Max(value, _figures.GetValueOrDefault(what, value));

    /// <summary>Runs one round. An exception counts as a fault and is printed with a description that allows repeating the round.</summary>
    public void Attempt(string description, Action round)
    {
        try
        {
            round();
        }
        catch (Exception failure) when (failure is not HostException)
        {
            Faults++;
            var fault = failure is FaultException ? failure.Message : failure.ToString();
            Console.WriteLine($"FAULT {description}\n  {fault[..Math.Min(fault.Length, MaxFaultLength)]}\n");
        }
    }

    public void Print()
    {
        foreach (var (what, value) in _figures) Console.WriteLine($"{value,10:0.##}  {what}");
        Console.WriteLine($"{Faults,10}  faults");
    }
}
