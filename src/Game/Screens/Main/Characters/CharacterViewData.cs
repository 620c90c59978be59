namespace Game.Screens.Main.Characters;

/// <summary>The shadow at the character's feet: long at home, short elsewhere.</summary>
public enum ShadowType { Long, Short }

/// <summary>
/// The character's look. <paramref name="Level"/> is the tier of the clothes; <paramref name="IsAction"/> plays a short action first.
/// </summary>
public sealed record CharacterViewData(
    int Level, HappinessType HappinessType = HappinessType.None, ShadowType ShadowType = ShadowType.Short, bool IsAction = false);

/// <summary>The character's look and scale.</summary>
public sealed record CharacterControllerData(CharacterViewData CharacterViewData, float Scale = 1);

/// <summary>Names of the puppet's animations for facial expressions and shadows.</summary>
public static class CHaracterAnimationsExtensions
{
    public static string GetAnimationName(this HappinessType type) => type switch
    {
        HappinessType.Happy => "face_happy",
        HappinessType.Normal => "face_normal",
        HappinessType.Sad => "face_sad",
        _ => "",
    };

    public static string GetAnimationName(this ShadowType type) => type == ShadowType.Long ? "shadow_1" : "shadow_2";
}
