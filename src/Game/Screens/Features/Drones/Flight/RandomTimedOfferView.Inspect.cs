namespace Game.Screens.Features.Drones.Flight;

public sealed partial class RandomTimedOfferView : IDUVO, INeedAttention
{
    private const float DebugGameSeconds = 10;

    /// <summary>Drones neither come nor leave by themselves, and a tap game that has run out gets more time.</summary>
    private bool _debugMode;

    string? INeedAttention.NeedAttention() =>
        !_debugMode && State != DronState.Hidden && Drones.FlyingDroneInfo.Prototype is null ? "Game Active with empty prototype" : null;

    void IDUVO.Inspect()
    {
        "Debug Mode".DuvoLabel().ToggleIcon(ref _debugMode).Nl();
        var state = State;
        if ("Dron State".DuvoLabel(90).Edit_Enum(ref state).Nl()) SetState(state);
        if (State != DronState.TapGame) return;

        $"Focused: {_game.IsFocused}".DuvoLabel().Nl();
        $"Drone Time: {_game.SecondsLeft:0.0}".DuvoLabel().Nl();
        $"Max Health: {_game.MaxHealth}".DuvoLabel().Nl();
    }
}
