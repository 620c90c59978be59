namespace Game.Ui.Controls.Buttons;

public partial class ButtonStateAndSounds : IDUVO
{
    public virtual void Inspect()
    {
        $"Button: {Button?.Name ?? "None"}".DuvoLabel().Nl();
        var sound = ClickSound;
        if ("Sound to play".DuvoLabel().Edit_Enum(ref sound).Nl()) ClickSound = sound;
        "Optional:".DuvoLabel().Nl();
        if (Wobble is not null) Wobble.Nested_Inspect().Nl();
        else if ("Wobble Effect: Try find".DuvoLabel().Click().Nl())
            Wobble = GameObject.GetInChildren<SimpleWobbleAnimation>(includeInactive: true);
        $"Pressed Overlay: {PressedOverlay?.Name ?? "None"}".DuvoLabel().Nl();
        $"Blur Transition: {BlurTransition?.Name ?? "None"}".DuvoLabel().Nl();
    }
}
