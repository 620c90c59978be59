namespace Game.Economy.Player;

/// <summary>Who the player chose to be; <see cref="none"/> until the character is created.</summary>
public enum Gender
{
    none = 0,
    male = 1,
    female = 2,
}
