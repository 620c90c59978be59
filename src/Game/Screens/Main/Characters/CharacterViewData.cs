namespace Game.Screens.Main.Characters;

public enum ShadowType { Long, Short }

/// <summary>How the character looks. <paramref name="Level"/> is the tier of the clothes; an action greets whoever looks.</summary>
public sealed record CharacterViewData(
    int Level, HappinessType HappinessType = HappinessType.None, ShadowType ShadowType = ShadowType.Short, bool IsAction = false);

public sealed record CharacterControllerData(CharacterViewData CharacterViewData, float Scale = 1);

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
