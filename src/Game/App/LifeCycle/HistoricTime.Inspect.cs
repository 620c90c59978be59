using static Tarnwick.Inspect.duvo;

namespace Game.App.LifeCycle;

public readonly partial record struct HistoricTime : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Log In Time: {LogInTime}".DuvoLabel().Nl();
        $"Last Log In Time: {LastLogInTime}".DuvoLabel().Nl();
        $"Valid: {IsValid}".DuvoLabel().Nl();
        $"Duration: {(LogInTime - LastLogInTime).ToShortDisplayString()}".DuvoLabel().Nl();
    }
}
