namespace Game.Screens.Main.Characters;

/// <summary>The shadow at the character's feet: long in the low sun of the home, short elsewhere.</summary>
public enum ShadowType { Long, Short }

/// <summary>How the character looks. <paramref name="Level"/> is the tier of the clothes; an action greets whoever looks.</summary>
public sealed record CharacterViewData(
    int Level, HappinessType HappinessType = HappinessType.None, ShadowType ShadowType = ShadowType.Short, bool IsAction = false);

/// <summary>How the character looks, and how large it is drawn.</summary>
public sealed record CharacterControllerData(CharacterViewData CharacterViewData, float Scale = 1);

/// <summary>The names of the puppet's clips for faces and shadows.</summary>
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
