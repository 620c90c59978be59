/*
 * Shows the cell's language above the inspector output of its base class.
 */
namespace Game.Screens.Main.Settings;

public sealed partial class SettingsLanguageCell
{
    public override void Inspect()
    {
        $"Language: {language}".DuvoLabel().Nl();
        base.Inspect();
    }
}
