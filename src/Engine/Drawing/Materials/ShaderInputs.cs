using System.Runtime.InteropServices;

namespace Engine.Drawing.Materials;

/// <summary>Looks up a shader's inputs: in the graphic's own values, the material, the globals, then in the shader's defaults.</summary>
internal readonly struct ShaderInputs(Shader shader, Material? material, ShaderValues? own, ShaderValues globals)
{
    /// <summary>One bit for each of the shader's keywords, set if it is enabled.</summary>
    public ulong Keywords()
    {
        var bits = 0ul;
        for (var index = 0; index < shader.Keywords.Length; index++)
        {
            var keyword = shader.Keywords[index];
            if (material?.IsKeywordEnabled(keyword) == true || globals.IsKeywordEnabled(keyword)) bits |= 1ul << index;
        }

        return bits;
    }

    public Vector4 Vector(Uniform uniform) => Holder(uniform)?.GetVector(uniform.Id) ?? uniform.Default;

    public Matrix4x4 Matrix(Uniform uniform) => Holder(uniform)?.GetMatrix(uniform.Id) ?? Matrix4x4.Identity;

    public Vector4[] Array(Uniform uniform) => Holder(uniform)?.GetVectorArray(uniform.Id) ?? [];

    public Texture? Texture(Uniform uniform) => Holder(uniform)?.GetTexture(uniform.Id);

    /// <summary>A hash of all inputs, to detect when the shader would draw something else.</summary>
    public int Signature()
    {
        var hash = new HashCode();
        hash.Add(Keywords());
        foreach (var uniform in shader.Uniforms)
        {
            switch (uniform.Type)
            {
                case UniformKind.Sampler2D: hash.Add(HashCode.Combine(Texture(uniform), Texture(uniform)?.Version)); break;
                case UniformKind.Mat4: hash.Add(Matrix(uniform)); break;
                case UniformKind.Array: hash.AddBytes(MemoryMarshal.AsBytes(Array(uniform).AsSpan())); break;
                default: hash.Add(Vector(uniform)); break;
            }
        }

        return hash.ToHashCode();
    }

    private ShaderValues? Holder(Uniform uniform)
    {
        if (own?.Holds(uniform.Id) == true) return own;
        if (material?.Holds(uniform.Id) == true) return material;
        return globals.Holds(uniform.Id) ? globals : null;
    }
}
