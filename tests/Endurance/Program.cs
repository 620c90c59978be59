/*
 * Runs the trial named on the command line and turns its findings into the exit code, 0 without
 * faults and 1 with any; wrong arguments end in a HostException.
 */
using Endurance;

string usage = $"""
    Usage: Endurance NAME [--count N] [--seed N]
      NAME     one of {string.Join(", ", Trial.All.Keys)}
      --count  the number of rounds; by default the trial's full length
      --seed   the seed of the random numbers; the same seed repeats a run
    """;

return Host.RunReportingErrors(() =>
{
    var line = new CommandLine(args, usage, ["--count", "--seed"], takesWords: true);
    if (line.Words is not [var name] || !Trial.All.TryGetValue(name, out var trial)) throw new HostException(usage);

    var findings = new Findings();
    trial.Run(Number("--count") ?? trial.FullCount, Number("--seed") ?? 1, findings);
    findings.Print();
    return findings.Faults == 0 ? 0 : 1;

    int? Number(string option)
    {
        // Null lets the caller take its default, while "0", "-3" or "abc" reach the exception.
        if (line[option] is not { } text) return null;
        if (int.TryParse(text, out var number) && number > 0) return number;
        throw new HostException($"{option} takes a whole number above 0.");
    }
});
