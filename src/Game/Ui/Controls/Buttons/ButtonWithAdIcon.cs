namespace Game.Ui.Controls.Buttons;

/// <summary>Whether the video of a button can still be watched.</summary>
public enum ButtonWithAdState { Available, UsedUp, Hidden }

/// <summary>Added to the object of a button that costs a video: dims its icon and shows a tick once the video is used up.</summary>
public sealed class ButtonWithAdIcon(Image adIcon, GameObject done) : InnerView<ButtonWithAdState>
{
    public Button Button => field ??= GameObject.GetInChildren<Button>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} needs a button on or below its object.");

    public override void Fill(ButtonWithAdState state)
    {
        base.Fill(state);
        Active = state != ButtonWithAdState.Hidden;
        Button.Interactable = state == ButtonWithAdState.Available;
        // Not when the button has already made the icon grey, or it would become too dark.
        adIcon.Color = Button.Interactable || adIcon.Material == Looks.SwitchedOff ? Color.White : Palette.DisabledIcon;
        done.Active = state == ButtonWithAdState.UsedUp;
    }
}
