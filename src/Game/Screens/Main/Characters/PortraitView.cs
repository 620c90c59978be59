namespace Game.Screens.Main.Characters;

/// <summary>A person's face, composed of layers or taken from one picture.</summary>
public sealed class PortraitView : ReactiveHubBehaviour
{
    private readonly Image _background = new(), _haircutBottom = new(), _head = new(), _haircutTop = new(), _glasses = new();
    private readonly Image _fullPortrait = new() { Name = "Picture" };
    private readonly Image _hiddenMarker = new("portraits/hidden") { Name = "Hidden", Active = false };
    private readonly GameObject _randomContent;

    public PortraitView() => _randomContent = new("Layers") { Children = [_background, _haircutBottom, _head, _haircutTop, _glasses] };

    /// <summary>Set to false to show the face even if <see cref="Fill"/> is called with <c>showFace: false</c>.</summary>
    public bool CanHideFace { get; init; } = true;

    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;

    public void Fill(PortraitData data, ViewContext context, bool showFace = true)
    {
        var isHidden = CanHideFace && !showFace;
        _hiddenMarker.Active = isHidden;
        _randomContent.Active = !isHidden && data.IsRandom;
        _fullPortrait.Active = !isHidden && !data.IsRandom;
        if (isHidden) return;

        if (!data.IsRandom)
        {
            context += SetSprite(data.OverrideSprite);
            return;
        }

        context += Sprites.SetPortraitSprite(_head, data.HeadId);
        context += Sprites.SetPortraitSprite(_haircutTop, data.HaircutData.TopId);
        context += Sprites.SetPortraitSprite(_haircutBottom, data.HaircutData.BottomId);
        context += Sprites.SetPortraitSprite(_glasses, data.GlassesId);
        context += Sprites.SetPortraitSprite(_background, data.BackgroundId);
    }

    /// <summary>Shows one picture, for example the player's avatar. Does nothing if <paramref name="id"/> is empty.</summary>
    public async Task SetSprite(string id)
    {
        if (id.Length > 0) _fullPortrait.Sprite = await Sprites.GetSprite(id);
    }

    protected override GameObject Layout() => new("Portrait") { Children = [_randomContent, _fullPortrait, _hiddenMarker] };
}
