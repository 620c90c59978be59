/*
 * Draws the recorded web requests in the developer panel: the service shows its list, and each
 * entry shows what was sent and what came back. Values are read at each draw, so an entry fills in
 * as its properties are set.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Server.Sending;

public sealed partial class WebRequestService : IDUVO
{
    private CollectionInspectorMeta RequestsMeta => field ??= new("Jsons", allowReordering: false, showAddButton: false);

    void IDUVO.Inspect() => RequestsMeta.Edit_List(_requests).Nl();
}

public sealed partial class InspectableRequest : IDUVO, IGotReadOnlyName
{
    /// <summary>
    /// While Response is null nothing is kept and the next draw tries again; once built, the tree
    /// stays, even if Response changes.
    /// </summary>
    private EncodedJsonInspector? ResponseTree => field ??= Response is null ? null : new EncodedJsonInspector(Response);

    string IGotReadOnlyName.GetReadOnlyName() => $"{Result}";

    void IDUVO.Inspect()
    {
        if ("Copy All".DuvoLabel().Click().Nl()) SetCopyPasteBuffer(ToString());
        "Url".DuvoLabel(100).Write_ForCopy(Url).Nl();
        "Header".DuvoLabel(100).Write_ForCopy(Header).Nl();
        "Content Type".DuvoLabel(100).Write_ForCopy(ContentType).Nl();
        "Request".DuvoLabel().Write_ForCopy_Big(Request).Nl();
        if (ResponseTree is not null)
        {
            "Response".DuvoLabel(Styles.ListLabel).Nl();
            ResponseTree.Nested_Inspect();
        }

        $"{Result}".DuvoLabel().Nl();
        $"Response Code: {ResponseCode}".DuvoLabel().Nl();
        if (Error is not null) Error.DuvoLabel().WriteWarning();
    }
}
