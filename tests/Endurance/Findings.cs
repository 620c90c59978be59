namespace Endurance;

/// <summary>What a trial has counted and measured. Faults are printed as they come, the figures at the end.</summary>
internal sealed class Findings
{
    private const int MostFaultLetters = 1200;

    private readonly SortedDictionary<string, double> _figures = new(StringComparer.Ordinal);

    public int Faults { get; private set; }

    public void Count(string what) => _figures[what] = _figures.GetValueOrDefault(what) + 1;

    public void KeepLargest(string what, double value) => _figures[what] = Math.Max(value, _figures.GetValueOrDefault(what, value));

    /// <summary>Runs one round. Whatever it throws is a fault, printed after a description that finds the round again.</summary>
    public void Attempt(string description, Action round)
    {
        try
        {
            round();
        }
        catch (Exception failure) when (failure is not HostException)
        {
            Faults++;
            string fault = failure is FaultException ? failure.Message : failure.ToString();
            Console.WriteLine($"FAULT {description}\n  {fault[..Math.Min(fault.Length, MostFaultLetters)]}\n");
        }
    }

    public void Print()
    {
        foreach (var (what, value) in _figures) Console.WriteLine($"{value,10:0.##}  {what}");
        Console.WriteLine($"{Faults,10}  faults");
    }
}
