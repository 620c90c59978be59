using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

/// <summary>Lists the services that the container held when the page was created.</summary>
public sealed class InspectorServicePage(DiContainer container) : IDUVO
{
    private readonly List<IService> _services = [.. container.ResolveAll<IService>()];
    private readonly CollectionInspectorMeta _listMeta = new("Services", showAddButton: false, playerPrefsIndex: "srvInsp");

    void IDUVO.Inspect() => _listMeta.Edit_List(_services).Nl();
}
