namespace Game.Ui.Tooltips;

/// <summary>A price button: on a purchase the coins ring and the price floats away. It shares the object of its button.</summary>
public sealed class ButtonWithToolTip(ActionButton button) : ToolTipAnimation(Style.Value.In(Palette.Money))
{
    /// <summary>A green button with a coin before the price.</summary>
    public ButtonWithToolTip(ButtonSize? size = null) : this(new ActionButton(ButtonType.Purchase, size: size) { Icon = "coin" }) { }

    public ActionButton Button => button;

    public CommonSounds PurchaseSound { get; init; } = CommonSounds.Coins;

    public override string Text { set => (Button.Text, base.Text) = (value, $"−{value}"); }

    public override bool CanClick
    {
        get => base.CanClick;
        set => base.CanClick = Interactable = value;
    }

    public bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    [Inject] private ISoundService Sounds { get; set; } = null!;

    public void Fill(double price) => (Text, CanClick) = (price.ToShortOxaString(), true);

    public override void Play(bool canPlayAgain)
    {
        base.Play(canPlayAgain);
        Sounds.PlayOneShot(PurchaseSound);
    }

    protected override GameObject Layout() => Button;
}
