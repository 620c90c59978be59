namespace Tarnwick.Utils;

/// <summary>Draws one texture into another through a shader, using one shared material.</summary>
public static class RenderTextureBlit
{
    public static Material MaterialReuse(Shader shader) => World.Local<MaterialInstancer.ByShader>().Get(shader);

    /// <summary>Without a shader it is a plain copy.</summary>
    public static void Blit(Texture? source, RenderTexture destination, Shader? shader = null) =>
        Graphics.Blit(source, destination, shader is null ? null : MaterialReuse(shader));
}
