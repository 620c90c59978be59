using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

public sealed partial class InspectorButton : IDUVO
{
    /// <param name="release">Whether a release is being prepared, in which the button is usually not wanted.</param>
    public void InspectFor(bool release)
    {
        if (release && ToolMode.Config.Value is { EnableInspectorForRelease: true }) PageIcon.Warning.Draw(defaultButtonSize);
        this.Nested_Inspect(fromNewLine: false);
    }

    void IDUVO.Inspect()
    {
        if (ToolMode.Config.Value is not { } config) return;

        var isEnabled = config.EnableInspectorForRelease;
        if ("Inspector in Release".DuvoLabel().ToggleIcon(ref isEnabled).Nl())
        {
            ToolMode.Config.Value = config with { EnableInspectorForRelease = isEnabled };
            ToolMode.Config.Store();
        }

        if (isEnabled) "The Cheats button will show in release build too".DuvoLabel().WriteWarning();
    }
}
