namespace Game.Screens.Main.Post;

public sealed partial class PostWindowView
{
    protected override void InspectWindow()
    {
        if ("Add 100 Respect".DuvoLabel("Only shows it").Click()) StartRoutine(RespectAnimation(100));
        if ("Add 100000 Respect".DuvoLabel("Only shows it").Click().Nl()) StartRoutine(RespectAnimation(100000));
    }
}
