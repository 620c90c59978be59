/*
 * Parses the command line, rejects unknown scene names before a window is created, and then runs
 * one of three modes. Writing the icon takes precedence over saving pictures, and without either
 * option the interactive browser opens. The exit code is 1 when a photographed scene logged an
 * error.
 */
using System.Globalization;
using Gallery;

const string Usage = """
    Usage: Gallery [--pictures DIR] [--size WIDTHxHEIGHT] [--language CODE] [--icon FILE] [NAME...]
      --pictures  saves a PNG of each step of each scene in that folder, without opening a window
      --size      of the window or the pictures (540x960)
      --language  the system's language as the scenes see it: en, de, es, fr, pt or ru
      --icon      only writes the icon of the Windows program
      NAME        only this scene, or all whose names contain it
    """;

return Host.RunReportingErrors(() =>
{
    var line = new CommandLine(args, Usage, ["--pictures", "--size", "--language", "--icon"], takesWords: true);
    // Finds the first word that matches no scene; null means that each word matched something, or
    // that there were none.
    if (line.Words.FirstOrDefault(word => SceneCatalogue.Matching(word) is []) is { } unknown)
        throw new HostException($"No scene is called '{unknown}'. There are: {string.Join(", ", SceneCatalogue.Names)}");

    var folder = line["--pictures"];
    var size = line.SizeOf("--size");
    // Two words can match the same scene, as "hom" and "home" both find Home, which should be
    // photographed once.
    var named = line.Words.SelectMany(SceneCatalogue.Matching).Distinct().ToList();
    var options = new WorldOptions { SystemCulture = CultureInfo.GetCultureInfo(line["--language"] ?? "en") };
    // The pattern fails on null, so without --size the default PixelSize stays.
    if (size is var (width, height)) options = options with { PixelSize = new Vector2(width, height) };

    var isHidden = folder is not null || line["--icon"] is not null;
    var look = new WindowOptions("Gallery") { Icon = "ProgramIcon", Background = Palette.Ink, Size = size, IsHidden = isHidden };
    using var window = new GameWindow(look);
    if (line["--icon"] is { } iconPath)
    {
        IconFile.Write(iconPath, window);
        return 0;
    }

    if (folder is not null)
    {
        var succeeded = new Photographer(window, options, folder).Shoot(named is [] ? SceneCatalogue.Names : named);
        return succeeded ? 0 : 1;
    }

    // Only the first match is opened; with no names it is null and the list appears.
    new Browser(window, options with { Shell = window.Shell }).Browse(named.FirstOrDefault());
    return 0;
});
