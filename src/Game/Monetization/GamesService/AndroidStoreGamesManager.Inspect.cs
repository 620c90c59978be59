namespace Game.Monetization.GamesService;

public sealed partial class AndroidStoreGamesManager : IDUVO
{
    void IDUVO.Inspect()
    {
        var status = SignInStatus;
        if ("Sign In Status".DuvoLabel().Edit_Enum(ref status).Nl()) SignInStatus = status;
        if ("Initiate google sign in".DuvoLabel().Click().Nl()) SignIn();
    }
}
