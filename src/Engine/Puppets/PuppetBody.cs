namespace Engine.Puppets;

/// <summary>The images of a puppet, one for each slot. Calculates where the bones place them.</summary>
internal sealed class PuppetBody
{
    private readonly Rig _rig;
    private readonly Image[] _images;
    private readonly Dictionary<string, Sprite?> _sprites = [];

    /// <summary>The bones' transforms in the field. <see cref="BonePose.Shift"/> is the position of the pivot.</summary>
    private readonly BonePose[] _placed;
    private readonly float?[] _laggingTurns;
    private Skin[] _skins = [];

    public PuppetBody(Rig rig)
    {
        _rig = rig;
        _placed = new BonePose[rig.Bones.Length];
        _laggingTurns = new float?[rig.Bones.Length];
        SteadyTransform[] steadyTransforms = [.. rig.Bones.Select(_ => new SteadyTransform())];
        _images = [.. rig.Slots.Select(slot => CreateImage(slot, steadyTransforms[slot.Bone]))];
        Field = new GameObject("Field") { Place = Place.Centre(rig.Field.Width, rig.Field.Height).Floating(), Children = [.. _images] };
    }

    public GameObject Field { get; }

    public void FitInto(Vector2 size) => Field.Scale = new Vector2(MathF.Min(size.X / _rig.Field.Width, size.Y / _rig.Field.Height));

    /// <summary>Each picture comes from the first skin that has it.</summary>
    public void SetSkins(Skin[] skins)
    {
        _skins = skins;
        _sprites.Clear();
    }

    public void Show(BonePose[] pose, string[] pictures, float seconds)
    {
        for (var i = 0; i < pose.Length; i++) _placed[i] = PlaceBone(i, pose[i], seconds);
        for (var i = 0; i < _images.Length; i++)
        {
            var image = _images[i];
            var bone = _placed[_rig.Slots[i].Bone];
            image.Sprite = SpriteOf(pictures[i]);
            image.Active = image.Sprite is not null;
            if (!image.Active) continue;
            image.Alpha = Mathf.Clamp01(bone.Alpha);
            image.GameObject.Position = (bone.Shift - _rig.Field.Centre) * new Vector2(1, -1);
            image.GameObject.Rotation = -bone.Turn;
            image.GameObject.Scale = bone.Scale;
        }
    }

    private Image CreateImage(Slot slot, SteadyTransform steadyTransform)
    {
        var pivot = (_rig.Bones[slot.Bone].Pivot - slot.Area.Min) / slot.Area.Size;
        var place = Place.Centre(slot.Area.Width, slot.Area.Height) with { Pivot = pivot with { Y = 1 - pivot.Y } };
        return new Image { Name = slot.Name, Place = place, SteadyTransform = steadyTransform };
    }

    private Sprite? SpriteOf(string picture)
    {
        if (_sprites.TryGetValue(picture, out var known)) return known;
        var sprite = LookUp(picture);
        _sprites[picture] = sprite;
        return sprite;
    }

    private Sprite? LookUp(string picture) =>
        Sprite.Find(_skins.Select(skin => skin.KeyOf(picture)).FirstOrDefault(key => key is not null));

    private BonePose PlaceBone(int index, BonePose own, float seconds)
    {
        var bone = _rig.Bones[index];
        if (bone.Parent < 0) return own with { Shift = bone.Pivot + own.Shift };

        var parent = _placed[bone.Parent];
        var arm = (bone.Pivot + own.Shift - _rig.Bones[bone.Parent].Pivot) * parent.Scale;
        var turn = parent.Turn;
        if (bone.Lag > 0 && _laggingTurns[index] is { } before) turn = float.Lerp(turn, before, MathF.Exp(-seconds / bone.Lag));
        _laggingTurns[index] = turn;
        var place = parent.Shift + Vector2.Transform(arm, Matrix3x2.CreateRotation(float.DegreesToRadians(parent.Turn)));
        return new BonePose(place, turn + own.Turn, parent.Scale * own.Scale, parent.Alpha * own.Alpha);
    }
}
