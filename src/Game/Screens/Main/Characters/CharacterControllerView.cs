namespace Game.Screens.Main.Characters;

/// <summary>The player's character, which reacts to clicks. The puppet's area is 600 × 1000, with the feet 70 above its bottom.</summary>
public sealed class CharacterControllerView : InnerViewGeneric<CharacterControllerData>
{
    private const float GroundShare = 0.07f;

    private static readonly Place Figure = Place.Fill with { AnchorMin = new(0.2f, 0.05f), AnchorMax = new(0.8f, 1) };

    private Button _characterTwitchButton = null!;
    private Gender _gender;

    public bool FlipX { get; init; }

    /// <summary>Null until <see cref="InnerViewGeneric{T}.Fill"/> is called.</summary>
    public CharacterView? CharacterView { get; private set; }

    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override GameObject Layout() => new("Character")
    {
        Children = [_characterTwitchButton = new UIButton { Name = "Twitch", Place = Figure }],
    };

    protected override void FillInternal(CharacterControllerData data, ViewContext context)
    {
        BindClick(_characterTwitchButton, () => CharacterView?.PlayTwitchByPosition());

        // Cached windows survive a reset, after which the player's gender may have changed.
        if (CharacterView is null || _gender != Player.Gender) Create(Player.Gender, data.Scale);
        CharacterView!.Fill(data.CharacterViewData);
    }

    private void Create(Gender gender, float scale)
    {
        CharacterView?.GameObject.Destroy();
        _gender = gender;
        CharacterView = GameObject.AddChild(new CharacterView(gender) { Place = Place.Fill.PivotedAt(0.5f, GroundShare) });
        CharacterView.GameObject.Scale = new Vector2(FlipX ? -scale : scale, scale);
    }
}
