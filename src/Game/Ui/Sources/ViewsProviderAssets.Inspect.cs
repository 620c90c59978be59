/*
 * Lists the templates with a toggle for keeping their windows.
 */
namespace Game.Ui.Sources;

internal sealed partial class ViewsProviderAssets : IDUVO
{
    void IDUVO.Inspect()
    {
        "In Assets".DuvoLabel().Nl();
        for (var i = 0; i < Templates.Count; i++)
        {
            var isKept = Templates[i].CacheMe;
            $"{Templates[i].Type}".DuvoLabel(280).Write();
            // The record is replaced in the list by a changed copy, which counts when a window is
            // next created.
            if ("Cache".DuvoLabel("Keep the window when it closes").ToggleIcon(ref isKept).Nl())
                Templates[i] = Templates[i] with { CacheMe = isKept };
        }
    }
}
