namespace Game.Economy.Player;

/// <summary>The line of business that the character's career runs through.</summary>
public enum CompanyType
{
    IT = 0,
    Sport = 1,
    Politics = 2,
}
