using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignImagesData : IDUVO
{
    void IDUVO.Inspect()
    {
        $"error: {Err}".DuvoLabel().Nl();
        "Images".DuvoLabel().Edit_Dictionary(Images).Nl();
    }
}
