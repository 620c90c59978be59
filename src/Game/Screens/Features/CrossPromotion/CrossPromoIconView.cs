namespace Game.Screens.Features.CrossPromotion;

/// <summary>Opens the window of a deep link from another game. Hidden once the link's reward is taken.</summary>
public sealed class CrossPromoIconView : InnerView<CrossPromo.Receiver.DynamicData>
{
    private readonly SquareButton _button = new("gamepad", kind: ButtonType.Ad) { Name = "CrossPromo" };

    [Inject] private ICrossPromoService CrossPromotion { get; set; } = null!;

    public override void Fill(CrossPromo.Receiver.DynamicData receiver)
    {
        base.Fill(receiver);
        BindClick(_button, () => ViewService.Show(new CrossPromoReceiverView.Data(receiver)));
        Subscribe(CrossPromotion.Events.ReceiverRewardTaken, _ => Hide());
    }

    protected override GameObject Layout() => _button;
}
