namespace Tarnwick.SpecialEffects;

/// <summary>Random numbers that stay the same for a whole run: two in the given range, one that is -1 or 0, one from 0 to 1.</summary>
public sealed partial class EffectsRandomSessionSeedManager
{
    private readonly ShaderProperty.VectorValue _seeds = new("tw_RND_SEEDS");

    public bool Enabled { get; set; } = true;

    public float Min { get; set; } = -1;

    public float Max { get; set; } = 1;

    public void Regenerate()
    {
        if (Enabled) _seeds.GlobalValue = new Vector4(Rng.Range(Min, Max), Rng.Range(Min, Max), Rng.Range(-1, 1), Rng.Value);
    }
}
