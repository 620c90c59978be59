namespace Game.Ui.Controls.Buttons;

/// <summary>Whether the video of a button can still be watched.</summary>
public enum ButtonWithAdState { Available, UsedUp, Hidden }

/// <summary>Joins the object of a button that is paid for with a video, and switches its video mark and its tick.</summary>
public sealed class ButtonWithAdIcon(Image adIcon, GameObject done) : InnerView<ButtonWithAdState>
{
    public Button Button => field ??= GameObject.GetInChildren<Button>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} needs a button on or below its object.");

    [Inject] private IAdService Ads { get; set; } = null!;

    public override void Fill(ButtonWithAdState state)
    {
        base.Fill(state);
        Active = state != ButtonWithAdState.Hidden;
        Button.Interactable = state == ButtonWithAdState.Available;
        adIcon.Active = !Ads.NoAdsBought;
        // An icon that its button has greyed already would turn too dark.
        adIcon.Color = Button.Interactable || adIcon.Material == Looks.SwitchedOff ? Color.White : Palette.DisabledIcon;
        done.Active = state == ButtonWithAdState.UsedUp;
    }
}
