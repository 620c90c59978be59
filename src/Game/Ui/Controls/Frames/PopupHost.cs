namespace Game.Ui.Controls.Frames;

/// <summary>A character who looks over the upper edge of a popup.</summary>
/// <param name="Picture">The head; null if <see cref="PopupFrame.AddPuppetHost"/> adds an animated one.</param>
/// <param name="Spread">The distance from the middle to each hand.</param>
/// <param name="Overhang">A picture that hangs over the edge, in front of the popup.</param>
public sealed record PopupHost(string? Picture, string Hands, float Spread = 150, string? Overhang = null)
{
    public static readonly PopupHost Careful = new("hosts/careful", "hands/boy");
    public static readonly PopupHost Cat = new("hosts/cat", "hands/cat", 214);
    public static readonly PopupHost Content = new("hosts/content", "hands/girl");
    public static readonly PopupHost Corgi = new("hosts/corgi", "hands/corgi", 214);
    public static readonly PopupHost Counting = new("hosts/counting", "hands/boy", 190);
    public static readonly PopupHost Crying = new("hosts/crying", "hands/boy");
    public static readonly PopupHost CryingCrystals = new("hosts/crying_crystals", "hands/girl");
    public static readonly PopupHost Ill = new("hosts/ill", "hands/boy", 190);
    public static readonly PopupHost Pigeon = new("hosts/pigeon", "hands/pigeon", 214);
    public static readonly PopupHost Rested = new("hosts/rested", "hands/boy", 190);
    public static readonly PopupHost Sad = new("hosts/sad", "hands/girl");
    public static readonly PopupHost Searching = new("hosts/searching", "hands/boy");
    public static readonly PopupHost SleepDoctor = new("hosts/sleep_doctor", "hands/doctor", 186, "hosts/doctor_moustache");
    public static readonly PopupHost StarryEyed = new("hosts/starry_eyed", "hands/boy", 180);
    public static readonly PopupHost Studying = new("hosts/studying", "hands/boy");
    public static readonly PopupHost Television = new("hosts/television", "hands/television", 206);
    public static readonly PopupHost TelevisionSad = new("hosts/television_sad", "hands/television", 262);
    public static readonly PopupHost TelevisionTired = new("hosts/television_tired", "hands/television", 206);
    public static readonly PopupHost Waking = new("hosts/waking", "hands/boy", 190);
}
