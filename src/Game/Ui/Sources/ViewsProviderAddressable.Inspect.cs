/*
 * Lists the requested types; "loaded" means that the handle is done, with or without a result.
 */
namespace Game.Ui.Sources;

internal sealed partial class ViewsProviderAddressable : IDUVO
{
    void IDUVO.Inspect()
    {
        "Addressables Info (Optional)".DuvoLabel().Nl();
        foreach (var (type, handle) in _handles) $"{type}, {(handle.IsDone ? "loaded" : "loading")}".DuvoLabel().Nl();
    }
}
