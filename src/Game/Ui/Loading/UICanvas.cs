using Game.Screens.Features.PhotoFeed.Banners;

namespace Game.Ui.Loading;

/// <summary>The game's layers, back to front: windows, banners, the tutorial, the cover of window changes and the loading window.</summary>
using Game.Screens.Features.Videos;

namespace Game.Ui.Loading;

/// <summary>The game's layers, back to front: windows, the tutorial, the cover of window changes, videos and the loading window.</summary>
public sealed class UICanvas : Component
{
    /// <summary>Puts the layers into the current world.</summary>
    public static UICanvas Create() => World.Current.Canvas.AddChild(new UICanvas());

    protected override GameObject Layout() => new("Game")
    {
        Components = [new ScreenBlurController(), new SpecialEffectShadersService()],
        Children =
        [
            new ViewServiceCanvasCacheProvider { Name = "Windows", Components = [new CanvasNotchOffset()] },
            new WoolNotificatioManager(),
            new TutorialCanvas(),
            new BlurTransitionSingleton(),
            new SimulatedVideoLayer(),
            new LoadingWindowView(),
        ],
    };
}
