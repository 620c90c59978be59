namespace Game.Audio;

/// <summary>Frequently used sounds. Each name is also the key of the sound.</summary>
public enum CommonSounds
{
    None = 0,
    Click = 1,
    Tab = 2,
    CloseClick = 3,
    BackButton = 4,
    PressDown = 5,
    MouseLeave = 6,
    OkButton = 7,
    OpenScreenClick = 8,
    Coins = 9,
    Gems = 10,
    Respect = 11,
    Ticking = 12,
    PremiumStuff = 13,
    Ice = 14,
}
