namespace Engine.Puppets;

/// <summary>
/// An animated figure: pictures on bones, moved by clips on three tracks whose poses add up. It is scaled to fit its object.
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

    /// <summary>Stops all movement and keeps the current pose.</summary>
    public bool IsFrozen { get; set; }

    /// <summary>The names last given to <see cref="SetSkin"/>.</summary>
    public IReadOnlyList<string> Skins { get; private set; } = [];

    public float PreferredWidth => Rig.Field.Width;

    public float PreferredHeight(float width) => width * Rig.Field.Height / Rig.Field.Width;

    public TrackEntry? Current(int track = 0) => _tracks[track].Entry;

    /// <summary>Plays a clip in place of the track's current one. An unknown clip is logged, and null is returned.</summary>
    public TrackEntry? Play(string clip, bool loop = false, int track = 0)
    {
        if (!Rig.Clips.TryGetValue(clip, out var found))
        {
            Log.ErrorOnce($"puppets/{Rig.Name}.json has no clip '{clip}'; use one of {string.Join(", ", Rig.Clips.Keys)}");
            return null;
        }

        var entry = new TrackEntry(found, loop);
        _tracks[track].Entry = entry;
        return entry;
    }

    /// <summary>Clears the tracks. The next clip then starts with its first pose, without a transition.</summary>
    public void ResetToSetupPose()
    {
        for (var track = 0; track < TrackCount; track++) _tracks[track].Entry = null;
        Apply();
    }

    /// <summary>Shows these skins over the default one. If several have a picture, the last one is used. Takes effect at once.</summary>
    public void SetSkin(params string[] names)
    {
        foreach (var unknown in names.Where(name => !Rig.HasSkin(name)))
        {
            Log.ErrorOnce($"puppets/{Rig.Name}.json has no skin '{unknown}'; use one of {string.Join(", ", Rig.SkinNames)}");
        }

        Skins = names;
        // The default skin stays underneath also when it is named.
        var worn = names.Where(name => name != DefaultSkin).Prepend(DefaultSkin).Where(Rig.HasSkin);
        _body.SetSkins([.. worn.Select(name => Rig.Skins[name]).Reverse()]);
        Apply();
    }

    /// <summary>Updates the pictures to the tracks' current poses now, without waiting for the next frame.</summary>
    public void Apply() => ApplyPose(0);

    protected override void OnAttached() => GameObject.AddChild(_body.Field).SendToBack();

    protected internal override void OnResized() => _body.FitInto(GameObject.Size);

    protected internal override void Update()
    {
        if (IsFrozen) return;
        foreach (var track in _tracks) track.Entry?.Advance(Time.DeltaTime * TimeScale);
    }

    protected internal override void LateUpdate()
    {
        if (!IsFrozen) ApplyPose(Time.DeltaTime * TimeScale);
    }

    protected override void OnDestroyed()
    {
        foreach (var track in _tracks) track.Entry = null;
    }

    private void ApplyPose(float seconds)
    {
        Array.Fill(_pose, BonePose.Rest);
        for (var i = 0; i < _pictures.Length; i++) _pictures[i] = Rig.Slots[i].Picture;
        foreach (var track in _tracks) track.AddTo(_pose, _pictures);
        _body.Show(_pose, _pictures, seconds);
    }
}
