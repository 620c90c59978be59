namespace Game.Screens.Main.Post;

/// <summary>The photo of a post: the character in new clothes, or next to a new ride or house.</summary>
public sealed class PostPhoto : InnerViewGeneric<RespectBoosterPrototype?>
{
    private readonly Image _scene = new() { Place = Place.Bottom(0, 904) };
    private readonly Image _purchase = new() { Name = "Purchase" };
    private readonly Image _character = new() { Name = "Character" };

    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;

    protected override GameObject Layout() =>
        new("Photo") { Components = [new Mask(Radius.Row)], Children = [_scene, _purchase, _character] };

    protected override void FillInternal(RespectBoosterPrototype? item, ViewContext context)
    {
        var isAlone = item?.RBType is not (RespectBoosterType.ride or RespectBoosterType.realestate);
        _scene.Sprite = Sprite.Get(isAlone ? "scenes/carpet" : "scenes/road");
        _character.Place = isAlone ? Place.BottomCentre(16, 606, 800) : Place.BottomLeft(-76, 19, 504, 665);
        context += Sprites.GetSprite(RespectBoosterType.attire, _character);

        _purchase.Active = !isAlone;
        if (isAlone) return;
        _purchase.Place = item!.RBType == RespectBoosterType.ride
            ? Place.BottomLeft(198, 127, 677, 618)
            : Place.BottomLeft(250, 140, 600, 631);
        context += Sprites.GetSprite(item, picture => _purchase.Sprite = picture.Succeeded ? picture.Result : null);
    }
}
