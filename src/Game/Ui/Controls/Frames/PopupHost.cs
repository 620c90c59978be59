namespace Game.Ui.Controls.Frames;

/// <summary>A character who looks over the upper edge of a popup.</summary>
/// <param name="Picture">The head; null if <see cref="PopupFrame.AddPuppetHost"/> adds an animated one.</param>
/// <param name="Spread">The distance from the middle to each hand.</param>
/// <param name="Overhang">A picture that hangs over the edge, in front of the popup.</param>
public sealed record PopupHost(string? Picture, string Hands, float Spread = 150, string? Overhang = null)
{
    public static readonly PopupHost Careful = Hero("careful");
    public static readonly PopupHost Cat = new("hosts/cat", "hands/cat", 214);
    public static readonly PopupHost Content = Hero("content");
    public static readonly PopupHost Corgi = new("hosts/corgi", "hands/corgi", 214);
    public static readonly PopupHost Counting = Hero("counting", 190);
    public static readonly PopupHost Crying = Hero("crying");
    public static readonly PopupHost CryingCrystals = Hero("crying_crystals");
    public static readonly PopupHost Ill = Hero("ill", 190);
    public static readonly PopupHost Pigeon = new("hosts/pigeon", "hands/pigeon", 214);
    public static readonly PopupHost Rested = Hero("rested", 190);
    public static readonly PopupHost Sad = Hero("sad");
    public static readonly PopupHost Searching = Hero("searching");
    public static readonly PopupHost SleepDoctor = new("hosts/sleep_doctor", "hands/doctor", 186, "hosts/doctor_moustache");
    public static readonly PopupHost StarryEyed = Hero("starry_eyed", 180);
    public static readonly PopupHost Studying = Hero("studying");
    public static readonly PopupHost Television = new("hosts/television", "hands/television", 206);
    public static readonly PopupHost TelevisionSad = new("hosts/television_sad", "hands/television", 262);
    public static readonly PopupHost TelevisionTired = new("hosts/television_tired", "hands/television", 206);
    public static readonly PopupHost Waking = Hero("waking", 190);

    /// <summary>Whether the host is the player's own character, which <see cref="For"/> selects.</summary>
    private bool IsHero { get; init; }

    /// <summary>The host with the boy's or the girl's face if it is the player's character; otherwise the host itself.</summary>
    public PopupHost For(Gender gender) => !IsHero || gender != Gender.female ? this : this with
    {
        Picture = Picture is null ? null : $"{Picture}_girl",
        Hands = "hands/girl",
        IsHero = false,
    };

    private static PopupHost Hero(string picture, float spread = 150) => new($"hosts/{picture}", "hands/boy", spread) { IsHero = true };
}
