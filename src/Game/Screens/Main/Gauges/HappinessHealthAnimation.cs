namespace Game.Screens.Main.Gauges;

/// <summary>The animated face of a stat, with four moods. Larger changes of the stat are played as several single steps.</summary>
public sealed partial class HappinessHealthAnimation(CohortType stat) : Component
{
    private readonly Puppet _face = new("stat_face");
    private int _currentLevel, _targetLevel;
    private TrackEntry? _transition;

    /// <summary>Sets the mood for a fraction of the stat. Only the first call skips the transition.</summary>
    public void SetAnimByFraction(float fraction)
    {
        _targetLevel = fraction switch { >= 0.75f => 1, >= 0.5f => 2, >= 0.25f => 3, _ => 4 };
        if (_currentLevel != 0) return;
        _currentLevel = _targetLevel;
        PlayIdle();
    }

    protected override GameObject Layout()
    {
        _face.SetSkin($"{stat}");
        return _face;
    }

    protected override void Update()
    {
        if (_transition is { IsComplete: false }) return;
        if (_currentLevel != _targetLevel)
        {
            var next = _currentLevel + Math.Sign(_targetLevel - _currentLevel);
            _transition = _face.Play($"lvl_{_currentLevel}_to_lvl_{next}");
            _currentLevel = next;
        }
        else if (_transition is not null)
        {
            PlayIdle();
        }
    }

    private void PlayIdle()
    {
        _transition = null;
        _face.PlayLoop($"idle_lvl_{_currentLevel}");
    }
}
