/*
 * Samples the current entry's clip and lays it over the bones, easing in from the pose shown
 * before. Setting Entry keeps that pose in _blendFrom, and AddTo blends away from it until Elapsed
 * reaches BlendSeconds.
 */
namespace Engine.Puppets;

/// <summary>One track of a puppet. A new clip starts with a short transition from the last pose.</summary>
internal sealed class Track(int boneCount)
{
    private const float BlendSeconds = 0.18f;

    private readonly BonePose[] _shown = new BonePose[boneCount];
    private readonly BonePose[] _blendFrom = new BonePose[boneCount];
    private bool _hasShown;
    private bool _blends;

    public TrackEntry? Entry
    {
        get;
        set
        {
            field?.IsReplaced = true;
            field = value;
            // An emptied track starts its next clip without a transition.
            if (value is null) _hasShown = false;
            _blends = _hasShown;
            // _shown holds the blended result, so a change in mid-transition goes on from there
            // without a jump.
            _shown.CopyTo(_blendFrom, 0);
        }
    }

    public void AddTo(BonePose[] bones, string[] pictures)
    {
        if (Entry is null) return;
        Entry.Clip.Sample(Entry.Position, _shown, pictures);
        _hasShown = true;
        var blend = _blends ? Mathf.SmoothStep(0, 1, (float)Entry.Elapsed / BlendSeconds) : 1;
        for (var i = 0; i < bones.Length; i++)
        {
            if (blend < 1) _shown[i] = BonePose.Lerp(_blendFrom[i], _shown[i], blend);
            bones[i] = bones[i].With(_shown[i]);
        }
    }
}
