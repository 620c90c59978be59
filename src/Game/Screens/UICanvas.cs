using Game.Screens.Features.PhotoFeed.Banners;
using Game.Screens.Features.Videos;

namespace Game.Screens;

/// <summary>The game's layers, back to front: windows, banners, tutorial, the cover of window changes, videos and loading.</summary>
public sealed class UICanvas : Component
{
    /// <summary>Creates the layers in the current world.</summary>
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
