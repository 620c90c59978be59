/*
 * Builds the popup around one inner view for each group of offers, all created up front, with an
 * animated host beside them. The fill activates the view that matches the offer and has ShowHost
 * dress the host to suit it.
 */
using Game.Screens.Features.Drones.Goods;
using Game.Screens.Main.TopBars;

namespace Game.Screens.Features.Drones;

partial class DroneWindowView
{
    /// <summary>
    /// The fill takes the first view that accepts the offer's type, so the order matters if two
    /// accept the same one.
    /// </summary>
    private readonly DroneInnerView[] _innerViews =
    [
        new StatInnerView(), new PremiumBoosterInnerView(), new MoneyBoosterInnerView(),
        new MoneyIAPInnerView(), new CryptalsIAPInnerView(),
    ];
    private readonly Halo _halo = new(discs: 2, opacity: 0.07f) { Place = Place.TopCentre(-490, 660, 660).Floating() };
    private readonly CrystalsInHand _crystals = new();
    private PopupFrame _frame = null!;
    private Puppet _host = null!;

    protected override GameObject Layout()
    {
        _frame = new PopupFrame(host: PopupHost.Pigeon, width: PopupFrame.Medium)
        {
            TopBar = Nested(_crystals),
            Children = [.. _innerViews],
        };
        _host = _frame.AddPuppetHost();
        _host.GameObject.Add(new StartIdleRigAnimation());
        // Added after the panel's other content, so it has to be moved behind it.
        _frame.Panel.AddChild(_halo).GameObject.SendToBack();
        _frame.Panel.Place = Place.Centre(PopupFrame.Medium, y: -140);
        return _frame;
    }

    /// <summary>
    /// Only the two real-money offers change the character; other types get the pigeon.
    /// </summary>
    private void ShowHost(DroneOfferType type)
    {
        var (skin, host) = type switch
        {
            DroneOfferType.MoneyIAP => ("corgi", PopupHost.Corgi),
            DroneOfferType.CryptalsIAP => ("cat", PopupHost.Cat),
            _ => ("default", PopupHost.Pigeon),
        };
        _host.SetSkin(skin);
        // The puppet draws the character, so the frame takes the host without its still picture.
        _frame.Host = host with { Picture = null };
    }
}
