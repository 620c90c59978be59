using Endurance;

string usage = $"""
    Usage: Endurance NAME [--count N] [--seed N]
      NAME     one of {string.Join(", ", Trial.All.Keys)}
      --count  how long it goes on; otherwise the trial's full length
      --seed   the same seed does the same things again
    """;

return Host.Reporting(() =>
{
    var line = new CommandLine(args, usage, ["--count", "--seed"], takesWords: true);
    if (line.Words is not [var name] || !Trial.All.TryGetValue(name, out var trial)) throw new HostException(usage);

    var findings = new Findings();
    trial.Run(Number("--count") ?? trial.FullCount, Number("--seed") ?? 1, findings);
    findings.Print();
    return findings.Faults == 0 ? 0 : 1;

    int? Number(string option) => line[option] is not { } text ? null
        : int.TryParse(text, out int number) && number > 0 ? number
        : throw new HostException($"{option} takes a whole number above 0.");
});
