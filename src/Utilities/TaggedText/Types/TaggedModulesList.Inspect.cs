/*
 * Draws the completed module list, with settings created at the first pass and reused.
 */
namespace Tarnwick.Utils;

public partial class TaggedModulesList<T> : IDUVO
{
    private CollectionInspectorMeta? _modulesMeta;

    public virtual void Inspect()
    {
        _modulesMeta ??= CollectionInspectorMeta.Fixed("Modules");
        _modulesMeta.Edit_List(Modules).Nl();
    }
}
