namespace Game.Screens.Main.NewGame;

/// <summary>
/// A character standing on a parcel. The selected one is larger and brightly lit, the other smaller and darker. Children are placed on
/// the front of the parcel.
/// </summary>
public sealed class Parcel(GameObject figure) : Component
{
    public const float Width = 480;
    public const float Height = 1000;

    private const float Lid = 232;
    private const float FigureScale = 0.8f;
    private const float DuskScale = 0.9f;
    private const float DuskDrop = 22;

    private readonly Image _box = new("scenes/pedestal") { Place = Place.BottomCentre(-4, 480, 278) };
    private readonly GameObject _stand = new("Stand") { Place = Place.Fill.PivotedAt(0.5f, Lid / Height) };
    private readonly GameObject _front = new("Front") { Place = Place.Bottom(28, 196) };

    public bool IsInSun
    {
        set
        {
            _box.Sprite = Sprite.Get(value ? "scenes/pedestal" : "scenes/pedestal_at_dusk");
            var seconds = IsRunning ? 0.25f : 0;
            Tween.KillAll(_stand);
            _stand.ScaleTo(value ? 1 : DuskScale, seconds).Eased(Ease.OutBack).Unscaled();
            _stand.MoveTo(new Vector2(0, value ? 0 : -DuskDrop), seconds).Eased(Ease.OutCubic).Unscaled();
        }
    }

    protected override GameObject Body => _front;

    protected override GameObject Layout()
    {
        // The area of a puppet is 600 × 1000, with the feet 70 above its lower edge.
        figure.Place = Place.BottomCentre(Lid - 70 * FigureScale, 600 * FigureScale, 1000 * FigureScale);
        _stand.AddChild(_box);
        _stand.AddChild(figure);
        return new GameObject("Parcel") { Children = [_stand, _front] };
    }
}
