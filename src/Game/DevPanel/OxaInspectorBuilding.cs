using Game.Data.Sheets;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

/// <summary>What to check before a release or a development build is made.</summary>
public sealed class OxaInspectorBuilding : IDUVO
{
    private const string RELEASE = "RELEASE";
    private const string DEVELOP = "DEVELOP";
    private const string REALTIME_DOWNLOAD = "REALTIME_DOWNLOAD";

    private static readonly string[] Configurations = [RELEASE, DEVELOP];

    private readonly PlayerPrefValue.String isRelease = new("BldRel", RELEASE);
    private InspectorButton? inspectorButton;

    void IDUVO.Inspect()
    {
        string? configuration = isRelease.GetValue();
        if (Tabs(ref configuration, Configurations).Nl()) isRelease.SetValue(configuration!);
        var release = configuration == RELEASE;

        DownloaderFromGoogle.InspectFullUpdate();
        inspectorButton ??= World.Current.Canvas.GetInChildren<InspectorButton>(includeInactive: true);
        inspectorButton?.InspectFor(release);
        Nl();
        Toggle_CompileDirective("Develop", DEVELOP, !release).Nl();
        Toggle_CompileDirective("Release", RELEASE, release).Nl();
        Toggle_CompileDirective("Update Balance on game Start (REALTIME_DOWNLOAD)", REALTIME_DOWNLOAD, !release).Nl();
        InspectLogConsole(isExpected: !release);
        "Make sure RELEASE compilation directive is set in CI".DuvoLabel().WriteHint();
        if (release)
        {
            "Supported Android Version: 6.0".DuvoLabel().Nl();
            "Set correct version in Build_AAB. (Max Between (Google Console + 1) and Latest Test Build)".DuvoLabel().WriteBig();
            "Build the addressable assets first when you build by hand.".DuvoLabel().WriteBig();
        }
        else
        {
            "Use Build_APK Build Config".DuvoLabel().Nl();
        }

        if (ToolMode.Config.Value is null) "No Config on Bootstrap".DuvoLabel().WriteWarning();
        ToolMode.Config.Nested_Inspect();
    }

    /// <summary>The log can be read on the device in builds with the developer panel.</summary>
    private static void InspectLogConsole(bool isExpected)
    {
        var isEnabled = TwDebug.IsDevelopmentBuild || ToolMode.Config.Value is { EnableInspectorForRelease: true };
        var line = $"Log console: expected {isExpected}. It comes with the developer panel, see above.";
        if (isEnabled != isExpected)
        {
            line.DuvoLabel().WriteWarning();
            return;
        }

        PageIcon.Done.Draw(defaultButtonSize);
        line.DuvoLabel().Nl();
    }
}
