/*
 * Gathers values that the game's code shares: setting keys, stored preferences, time figures, icon
 * names and colours. Links uses the key types of Settings, so its values come from the same table
 * and can change without a new build, while the numbers, icon names and colours are compiled in.
 */
namespace Game.Data;

/// <summary>The game's setting keys and fixed values.</summary>
public static partial class Const
{
    /// <summary>Web pages that the settings window opens. They are empty as long as generalSettings.json has no rows for them.</summary>
    public static class Links
    {
        public static readonly Settings.Key.ForStringValue PrivacyPolicy = new("link.privacyPolicy", "");
        public static readonly Settings.Key.ForStringValue StorePage = new("link.storePage", "");
        public static readonly Settings.Key.ForStringValue TermsOfUse = new("link.TermsOfUse", "");
    }

    public static class PlayerPrefs
    {
        /// <summary>
        /// Builds a new value on each access; the name "balanceName" is what connects them to the
        /// same stored entry.
        /// </summary>
        public static PlayerPrefValue.String BalanceName => new("balanceName", "Unknown");
        public static PlayerPrefValue.String ServerHash => new("hash", "Unknown");
    }

    /// <summary>Values "per hour" always assume cycles of five seconds, regardless of the real length of a cycle.</summary>
    public static class Values
    {
        /// <summary>
        /// 3600 / 5 = 720 and 60 / 5 = 12; change both together, or an hour no longer has 60
        /// minutes.
        /// </summary>
        public const int CYCLES_PER_HOUR = 720;
        public const int CYCLES_PER_MINUTE = 12;
    }

    public static class Strings
    {
        /// <summary>
        /// Written as an escape because the character looks like a normal space in an editor; a
        /// line does not break at it.
        /// </summary>
        public const string NonBreakingSpace = "\u00A0";
    }

    public static class Units
    {
        public static class Time
        {
            /// <summary>
            /// Returns the key and not the text, so a label made from it can follow a change of
            /// language.
            /// </summary>
            public static LocalizationConst DAYS => Texts.TimerD;
            public static LocalizationConst HOURS => Texts.TimerH;
            public static LocalizationConst MINUTES => Texts.TimerM;
            public static LocalizationConst SECONDS => Texts.TimerS;
        }
    }

    public static class SpriteServiceIcon
    {
        public static readonly IconName GEM_ICON = new("GemIcons");
        public static readonly IconName HAPPINESS_ICON = new("Happiness01Icons");
        public static readonly IconName HEALTH_ICON = new("Health01Icons");
        public static readonly IconName GOLD_ICON = new("CoinIcons");
        public static readonly IconName EXPERIENCE_ICON = new("ExpIcons");
        public static readonly IconName RESPECT_ICON = new("RespectIcons");
    }

    public static class Color
    {
        /// <summary>
        /// Six hexadecimal digits for red, green and blue, without a leading #.
        /// </summary>
        public static readonly ColorCode WHITE = new("FFFFFF");
        public static readonly ColorCode TIME_RED = new("F55D5C");
        public static readonly ColorCode TIME_MAX = new("F2E122");
        public static readonly ColorCode INCREASE_GREEN = new("00FF89");
        public static readonly ColorCode COIN_YELLOW = new("FFDD00");
        public static readonly ColorCode RED = new("FF0000");
        public static readonly ColorCode RED_NEGATIVE = new("f45959");
        public static readonly ColorCode YELLOW = new("ffdc30");
        public static readonly ColorCode ICON_DISABLED = new("7D92AA");
        public static readonly ColorCode DISABLED_BUTTON_TEXT = new("002856");
    }
}
