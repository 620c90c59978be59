namespace Game.Screens.Features.Drones.Flight;

/// <summary>The score and the time of one tap game. The time starts with the first tap.</summary>
public sealed class DronMinigameState(DronePrototype? rules)
{
    private const int Fallback = 10;
    private const float FocusSeconds = 3;

    public DronePrototype? Rules => rules;

    public int MaxHealth => Math.Max(1, rules?.Health ?? Fallback);

    public float Duration => (float)(rules?.ActiveTimeSeconds ?? Fallback);

    public int TotalTaps { get; private set; }

    public int TotalWins => TotalTaps / MaxHealth;

    /// <summary>Taps left until the next win.</summary>
    public int Health => MaxHealth - TotalTaps % MaxHealth;

    public float SecondsLeft { get => Math.Max(0, Duration - Played); set => Played = Duration - value; }

    public float SinceLastTap { get; private set; }

    public bool HasBegun => TotalTaps > 0;

    /// <summary>Whether the last tap is less than three seconds ago.</summary>
    public bool IsFocused => HasBegun && SinceLastTap < FocusSeconds;

    private float Played { get; set; }

    /// <summary>Counts a tap and returns whether it wins.</summary>
    public bool Tap()
    {
        SinceLastTap = 0;
        TotalTaps++;
        return TotalTaps % MaxHealth == 0;
    }

    public void Advance(float seconds)
    {
        if (!HasBegun) return;
        Played += seconds;
        SinceLastTap += seconds;
    }
}
