namespace Utilities.Tests;

public sealed class EngineHelperTests : WorldTest
{
    [Fact]
    public void A_clip_cut_at_its_loudest_point_begins_with_it()
    {
        var clip = AudioClip.Get("PremiumStuff");
        var loudest = clip.GetLoudestPointInSeconds();
        Assert.InRange(loudest, 0.001f, clip.Length);
        Assert.InRange(clip.Cut(loudest).GetLoudestPointInSeconds(), 0, 0.001f);
        Assert.InRange(clip.GetFirstLoudPointInSeconds(2), 0, loudest);
    }

    [Fact]
    public void Changing_the_pivot_leaves_a_rectangle_where_it_is()
    {
        var box = Show(new GameObject { Place = Place.TopLeft(10, 20, 200, 100), Scale = new Vector2(2) });
        var before = box.CanvasRect;
        box.SetPivotTryKeepPosition(0, 1);
        box.SetAnchorsKeepPosition(Vector2.Zero, Vector2.Zero);
        Assert.Equal(before, box.CanvasRect);
    }

    [Fact]
    public void Destroyed_objects_are_treated_as_missing()
    {
        var gone = Show(new Image());
        var kept = Show(new Image());
        gone.GameObject.DestroyWhatever();
        Assert.False(gone.IsNullOrDestroyed_Obj());
        World.Step();

        new[] { gone, null, kept }.TrySetAlpha_DisableGameObjectIfZero(0.01f);
        Assert.Equal(1, gone.Alpha);
        Assert.Equal(0.01f, kept.Alpha);
        Assert.False(kept.Active);
        Assert.Null(gone.TryGetGameObjectFromObj());
        Assert.Same(kept, kept.GameObject.TryGetInterfaceFrom<IPointerTarget>());
    }
}
