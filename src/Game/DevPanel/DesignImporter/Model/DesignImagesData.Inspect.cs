/*
 * Lists the picture addresses by node id, and hands Err on as the call for attention.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignImagesData : IDUVO, INeedAttention
{
    string? INeedAttention.NeedAttention() => Err;

    void IDUVO.Inspect()
    {
        $"error: {Err}".DuvoLabel().Nl();
        "Images".DuvoLabel().Edit_Dictionary(Images).Nl();
    }
}
