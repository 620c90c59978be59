/*
 * Shows in the inspector which shader the source material uses, or a warning without one, and
 * creates no copy by doing so.
 */
namespace Tarnwick.Utils;

public static partial class MaterialInstancer
{
    public sealed partial class Unmanaged : IDUVO
    {
        void IDUVO.Inspect()
        {
            if (sourceMaterial is null) "Source Material: None".DuvoLabel().WriteWarning();
            else $"Source Material: {sourceMaterial.Shader}".DuvoLabel().Nl();
        }
    }
}
