using System.Globalization;

namespace Engine.Hosting;

/// <summary>A program's arguments: options that each take a value, switches that take none, and further words.</summary>
public sealed class CommandLine
{
    private const int MinSide = WindowOptions.MinSide, MaxSide = 8192;

    private readonly Dictionary<string, string> _values = [];
    private readonly string _usage;

    /// <exception cref="HostException">
    /// An option is unknown or lacks its value, there is a word too many, or the user asks for help.
    /// </exception>
    public CommandLine(string[] arguments, string usage, string[] options, bool takesWords = false, params string[] switches)
    {
        _usage = usage;
        if (arguments.Any(argument => argument is "--help" or "-h")) throw new HostException(usage) { IsHelp = true };
        for (var index = 0; index < arguments.Length; index++)
        {
            var argument = arguments[index];
            if (takesWords && !argument.StartsWith('-')) Words.Add(argument);
            else if (switches.Contains(argument)) _values[argument] = "";
            else if (!options.Contains(argument)) throw Refusal($"Unknown argument '{argument}'.");
            else
            {
                index++;
                var value = arguments.ElementAtOrDefault(index);
                if (string.IsNullOrEmpty(value)) throw Refusal($"{argument} needs a value.");
                _values[argument] = value;
            }
        }
    }

    public List<string> Words { get; } = [];

    public string? this[string option] => _values.GetValueOrDefault(option);

    public bool Has(string option) => _values.ContainsKey(option);

    /// <summary>An option written like 540x960.</summary>
    public (int Width, int Height)? SizeOf(string option) => this[option]?.Split('x') switch
    {
        null => null,
        [var width, var height] when Side(width) is { } across && Side(height) is { } up => (across, up),
        _ => throw Refusal($"{option} takes a size like 540x960, each side from {MinSide} to {MaxSide}."),
    };

    private static int? Side(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var side) && side is >= MinSide and <= MaxSide ? side : null;

    private HostException Refusal(string reason) => new($"{reason}\n{_usage}");
}
