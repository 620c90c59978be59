/*
 * Shows whether the asset is available and offers a button that requests it without a callback.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App.Assets;

public abstract partial class AddressableBase<TAsset> : IDUVO
{
    void IDUVO.Inspect()
    {
        $"{Reference}: {(Result is null ? "not loaded" : "loaded")}".DuvoLabel().Nl();
        if ("Start".DuvoLabel().Click().Nl()) GetAsync_Internal<TAsset>(null).Forget();
    }
}
