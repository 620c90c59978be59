/*
 * Lets a developer create or dispose the screen-size texture with a toggle, and view or exchange
 * the two textures of a double buffer.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class OnDemandRenderTexture
{
    private const int ShownWidth = 100;

    public sealed partial class ScreenSize : IDUVO
    {
        void IDUVO.Inspect()
        {
            var isInitialized = IsInitialized;
            if (name.DuvoLabel().ToggleIcon(ref isInitialized).Nl()) IsInitialized = isInitialized;
            GetIfExists?.Draw(ShownWidth);
        }
    }

    public sealed partial class DoubleBuffer : IDUVO
    {
        void IDUVO.Inspect()
        {
            // Reading RenderTextures creates both textures, so the page stops here until a source
            // has been set.
            if (OriginalSource is null)
            {
                "Buffers not initialized".DuvoLabel().Nl();
                return;
            }

            "Render Textures".DuvoLabel().Nl();
            foreach (var texture in RenderTextures) texture.Draw(ShownWidth);
            Nl();
            if ("Swap".DuvoLabel().Click().Nl()) Swap();
        }
    }
}
