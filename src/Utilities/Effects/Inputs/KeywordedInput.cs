namespace Tarnwick.SpecialEffects;

/// <summary>A shader input that is refreshed in every frame, with a global keyword that tells shaders whether it is.</summary>
public abstract class KeywordedInput(string keyword)
{
    public bool Enabled { get; set => Shader.Globals.SetKeyword(keyword, field = value); } = true;

    internal void ApplyKeyword() => Shader.Globals.SetKeyword(keyword, Enabled);

    internal void Step()
    {
        if (Enabled) Refresh();
    }

    protected abstract void Refresh();
}
