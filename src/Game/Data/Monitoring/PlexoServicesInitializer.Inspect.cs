using static Tarnwick.Inspect.duvo;

namespace Game.Data.Monitoring;

public sealed partial class PlexoServicesInitializer : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Enviroment: {ENVIRONMENT}".DuvoLabel().Nl();
        $"State: {State}".DuvoLabel().Nl();
    }
}
