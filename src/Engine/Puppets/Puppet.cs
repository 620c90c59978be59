namespace Engine.Puppets;

/// <summary>
/// Pictures on pivots, moved by clips on three tracks that add up. The rig's field is fitted into the object's rectangle.
/// </summary>
public sealed class Puppet : Component, ILayoutContent
{
    public const int TrackCount = 3;
    private const string DefaultSkin = "default";

    private readonly Track[] _tracks;
    private readonly BonePose[] _pose;
    private readonly string[] _pictures;
    private readonly PuppetBody _body;

    /// <param name="rig">The name of a file in assets/puppets.</param>
    public Puppet(string rig) : this(Rig.Get(rig)) { }

    public Puppet(Rig rig)
    {
        Rig = rig;
        _pose = new BonePose[rig.Bones.Length];
        _pictures = new string[rig.Slots.Length];
        _body = new PuppetBody(rig);
        _tracks =
        [
            .. Enumerable.Range(0, TrackCount).Select(_ => new Track(_pose.Length)),
            .. rig.Habits.Select(habit => new Track(_pose.Length) { Entry = new TrackEntry(habit, loops: true) }),
        ];
        SetSkin();
    }

    public Rig Rig { get; }

    public float TimeScale { get; set; } = 1;

    /// <summary>Holds the pose that it has.</summary>
    public bool IsFrozen { get; set; }

    /// <summary>The names last given to <see cref="SetSkin"/>.</summary>
    public IReadOnlyList<string> Skins { get; private set; } = [];

    public float PreferredWidth => Rig.Field.Width;

    public float PreferredHeight(float width) => width * Rig.Field.Height / Rig.Field.Width;

    public TrackEntry? Current(int track = 0) => _tracks[track].Entry;

    /// <summary>An unknown clip is an error, and answers null.</summary>
    public TrackEntry? Play(string clip, bool loop = false, int track = 0)
    {
        if (Rig.Clips.TryGetValue(clip, out var found)) return _tracks[track].Entry = new TrackEntry(found, loop);
        Log.ErrorOnce($"puppets/{Rig.Name}.json has no clip '{clip}'; use one of {string.Join(", ", Rig.Clips.Keys)}");
        return null;
    }

    /// <summary>Clears the tracks: the next clip starts from its own first pose, without a blend.</summary>
    public void ResetToSetupPose()
    {
        for (var track = 0; track < TrackCount; track++) _tracks[track].Entry = null;
        Apply();
    }

    /// <summary>Wears these skins over the default one, later ones on top. The change shows at once.</summary>
    public void SetSkin(params string[] names)
    {
        foreach (var unknown in names.Where(name => !Rig.HasSkin(name)))
        {
            Log.ErrorOnce($"puppets/{Rig.Name}.json has no skin '{unknown}'; use one of {string.Join(", ", Rig.SkinNames)}");
        }

        Skins = names;
        _body.Wear([.. names.Prepend(DefaultSkin).Where(Rig.HasSkin).Select(name => Rig.Skins[name]).Reverse()]);
        Apply();
    }

    /// <summary>Shows the tracks as they stand now, without waiting for the frame.</summary>
    public void Apply() => Pose(0);

    protected override void OnAttached() => GameObject.AddChild(_body.Field).SendToBack();

    protected internal override void OnResized() => _body.FitInto(GameObject.Size);

    protected internal override void Update()
    {
        if (IsFrozen) return;
        foreach (var track in _tracks) track.Entry?.Advance(Time.DeltaTime * TimeScale);
    }

    protected internal override void LateUpdate()
    {
        if (!IsFrozen) Pose(Time.DeltaTime * TimeScale);
    }

    protected override void OnDestroyed()
    {
        foreach (var track in _tracks) track.Entry = null;
    }

    private void Pose(float seconds)
    {
        Array.Fill(_pose, BonePose.Rest);
        for (var i = 0; i < _pictures.Length; i++) _pictures[i] = Rig.Slots[i].Picture;
        foreach (var track in _tracks) track.AddTo(_pose, _pictures);
        _body.Show(_pose, _pictures, seconds);
    }
}
