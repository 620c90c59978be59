namespace Tarnwick.SpecialEffects;

/// <summary>A shader input that is updated in every frame, with a global keyword that tells shaders whether it is enabled.</summary>
public abstract class KeywordedInput(string keyword)
{
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Shader.Globals.SetKeyword(keyword, value);
        }
    } = true;

    internal void ApplyKeyword() => Shader.Globals.SetKeyword(keyword, Enabled);

    internal void Step()
    {
        if (Enabled) Refresh();
    }

    protected abstract void Refresh();
}
