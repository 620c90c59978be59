using static Tarnwick.Inspect.duvo;

namespace Game.App.States;

public sealed partial class GameStateService : IDUVO
{
    void IDUVO.Inspect() => "State:".DuvoLabel(60).Write_ForCopy(CurrentGameState.Name, showCopyButton: true).Nl();
}
