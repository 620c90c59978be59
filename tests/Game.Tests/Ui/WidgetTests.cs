namespace Game.Tests.Ui;

/// <summary>Small parts that no window of the game uses at the moment.</summary>
public sealed class WidgetTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Elements_stay_invisible_until_their_entrance_is_played()
    {
        var scaled = new GameObject { Components = [new ElementScaleUpAppearAnimation()] };
        var faded = new GameObject { Components = [new ElementFadeInAnimation()] };
        _world.Canvas.AddChild(new GameObject { Children = [scaled, faded] });
        _world.Run(1);
        Assert.Equal((0, 0), (MathF.Round(scaled.Scale.X, 3), Group.AlphaOf(faded)));

        foreach (var entrance in _world.Canvas.GetAllInChildren<AnimationBase>()) entrance.Play();
        _world.Run(0.45);
        Assert.Equal((0, 0), (MathF.Round(scaled.Scale.X, 3), Group.AlphaOf(faded)));
        _world.Run(0.9);
        Assert.Equal((1, 1), (scaled.Scale.X, Group.AlphaOf(faded)));
    }

    [Fact]
    public void A_pulsing_picture_swings_between_its_two_alphas_and_rests_at_its_own()
    {
        var picture = _world.Canvas.AddChild(new Box(Palette.White) { Alpha = 0.8f, Components = [new ImageFadeAnimation(0.2f)] });
        var alphas = new List<float>();
        for (var i = 0; i < 50; i++)
        {
            _world.Run(0.1);
            alphas.Add(picture.Alpha);
        }

        Assert.Equal(0.2f, alphas.Min(), 0.02f);
        Assert.Equal(0.8f, alphas[^20..].Max(), 0.02f);
        picture.Active = false;
        Assert.Equal(0.8f, picture.Alpha);
    }

    [Fact]
    public void Objects_follow_their_switch_and_a_shadow_its_pressed_button()
    {
        var (on, off, shadow) = (new GameObject(), new GameObject(), new GameObject { Active = false });
        var hidden = new GameObject { Components = [new DisableOnAwake()] };
        var button = new Button { Place = Place.Centre(100, 100), Components = [new ButtonShadow(shadow)] };
        var content = new OnOffContent { OnContent = [on], OffContent = [off] };
        _world.Canvas.AddChild(new GameObject { Components = [content], Children = [on, off, shadow, hidden, button] });
        _world.Step();
        Assert.Equal((false, true, false), (on.Active, off.Active, hidden.Active));
        content.IsOn = hidden.Active = true;
        _world.Step();
        Assert.Equal((true, false, true), (on.Active, off.Active, hidden.Active));

        Pointer.Press(button.GameObject.CanvasRect.Centre);
        _world.Step();
        Assert.True(shadow.Active);
        Pointer.Release(button.GameObject.CanvasRect.Centre);
        _world.Step();
        Assert.False(shadow.Active);
    }

    [Fact]
    public void Tables_of_pictures_answer_with_the_first_entry_the_default_or_nothing()
    {
        var (coin, crystal) = (Sprite.Get("icons/coin"), Sprite.Get("icons/crystal"));
        var byKey = new SpritesDictionaryScriptableObject(("a", coin), ("a", crystal));
        Assert.Equal((coin, null), (byKey["a"], byKey["A"]));
        Assert.Null(new SpritesDictionaryScriptableObject().GetRandom());

        var byMood = new MoodTable(coin, null, crystal);
        Assert.Equal(
            [null, crystal, coin, coin],
            new[] { HappinessType.None, HappinessType.Happy, HappinessType.Normal, HappinessType.Sad }.Select(byMood.Get));
    }

    private sealed class MoodTable(Sprite? other, params Sprite?[] pictures) : EnumeratedAssetBase<HappinessType, Sprite>(other, pictures);
}
