using Game.Screens.Main.Characters;

namespace Game.Screens.Main.Scenery;

/// <summary>The character at home, with the clothes, the ride and the house that the player owns.</summary>
public sealed partial class BackgroundView : OxaInnerView
{
    private int _artVersion;
    private CharacterViewData? _shownCharacter;

    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    public HappinessType GetHappinessType() => OxaUtils.GetHappinessType(Player.HappinessStat.Fraction);

    public void FillCharacter(HappinessType mood, bool action)
    {
        if (Shop.GetEquippedBooster(RespectBoosterType.attire) is not { } attire)
        {
            Log.Error("Booster is Null");
            return;
        }

        // Happiness changes with every wage, and filling the character restarts its animations. So it is only filled when its look changes.
        var character = new CharacterViewData(attire.RBTier, mood, ShadowType.Long, action);
        if (character == _shownCharacter && !action) return;
        _shownCharacter = character;
        _character.Fill(new CharacterControllerData(character), ViewContexCurrent);
    }

    protected override void FillInternal(ViewContext context)
    {
        _shownCharacter = null;
        LateUpdateBind(Player.HappinessStat.ReactiveProperty);
        LateUpdateReaction(() => FillCharacter(GetHappinessType(), action: false));
        Subscribe(Shop.Version, _ =>
        {
            UpdateArt(context);
            SetLateUpdateDirty();
        });
    }

    private void UpdateArt(ViewContext context)
    {
        _artVersion++;
        var version = _artVersion;
        context += Sprites.GetSprite(RespectBoosterType.realestate, ShowHouse, out var houseId, fullSizeVersion: true);

        // Shown at once if it is local, because the loader ends in the next frame. The first screen waits for this picture, its largest.
        if (Sprite.Find($"{houseId}_bgdrop") is { } house) _house.Sprite = house;
        context += Sprites.GetShelveSprite(_shelf, houseId);
        _patch.Sprite = Sprite.Find($"bgdrop_patch_{Shop.GetEquippedBooster(RespectBoosterType.realestate)?.RBTier ?? 0}");

        _ride.Active = Shop.GetEquippedBooster(RespectBoosterType.ride) is { RBTier: > 0 };
        if (_ride.Active) context += Sprites.GetSprite(RespectBoosterType.ride, _ride, fullSizeVersion: true);

        void ShowHouse(AssetHandle<Sprite> load)
        {
            if (load.Succeeded && version == _artVersion) _house.Sprite = load.Result;
        }
    }
}
