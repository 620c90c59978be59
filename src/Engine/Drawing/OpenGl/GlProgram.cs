/*
 * Builds an OpenGL program from a shader's source and sends it its uniforms. Compile joins the
 * source, which has to define shade(), with a fixed vertex shader, a prelude and one of two main
 * functions. GlDevice keeps the result for each combination of shader, keywords and mask, and
 * calls Use before drawing with it. Use makes the program current and sends the values that
 * ShaderInputs finds. OpenGL keeps uniform values in the program, but only the screen size is
 * remembered here to avoid sending it again.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Materials.Shader;

namespace Engine.Drawing.OpenGl;

/// <summary>A shader compiled for one set of keywords, with or without a rounded mask.</summary>
internal sealed class GlProgram
{
    /// <summary>
    /// GLSL accepts #version only at the start of the source, so this has to come before the
    /// defines.
    /// </summary>
    private const string Version = "#version 330 core\n";

    // Without "noperspective", an optimisation of Mesa 22 for axis-aligned quads mixes up their colours and coordinates.
    private const string VertexSource = """
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 channel0;
        layout(location = 2) in vec4 channel1;
        layout(location = 3) in vec4 channel2;
        layout(location = 4) in vec4 channel3;
        layout(location = 5) in vec4 ownColor;
        layout(location = 6) in vec4 ownTint;
        noperspective out vec2 uv;
        noperspective out vec4 uv1, uv2, uv3, color;
        flat out vec4 flat1, flat2, flat3, tint;
        uniform vec2 screenSize;

        void main()
        {
            uv = channel0;
            uv1 = flat1 = channel1;
            uv2 = flat2 = channel2;
            uv3 = flat3 = channel3;
            tint = vec4(ownTint.rgb * ownTint.a, ownTint.a);
            color = vec4(ownColor.rgb * ownColor.a, ownColor.a) * tint;
            gl_Position = vec4(position / screenSize * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Unless the shader lists _MainTex among its uniforms, no value is sent for it and it samples
    /// unit 0, where GlDevice binds the texture of the draw call. roundedBox returns a distance
    /// that is negative inside: with half size 10, 10 and radii of 2, the centre gives -10 and the
    /// point 12, 0 gives 2. The #line directive and the line break after it make compiler messages
    /// count lines from the start of the shader's source.
    /// </summary>
    private const string Prelude = """
        noperspective in vec2 uv;
        noperspective in vec4 uv1, uv2, uv3, color;
        flat in vec4 flat1, flat2, flat3, tint;
        uniform sampler2D _MainTex;
        uniform vec2 screenSize;
        out vec4 result;

        vec2 screenUv() { return gl_FragCoord.xy / screenSize; }

        // The radii go clockwise from the top left.
        float roundedBox(vec2 point, vec2 halfSize, vec4 radii)
        {
            vec2 side = point.x < 0.0 ? radii.xw : radii.yz;
            float radius = point.y > 0.0 ? side.x : side.y;
            vec2 beyond = abs(point) - halfSize + radius;
            return length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - radius;
        }
        #line 1

        """;

    /// <summary>
    /// The leading line break keeps a comment or directive on the source's last line from
    /// swallowing main. MaskedMain starts with one too.
    /// </summary>
    private const string Main = "\nvoid main() { result = shade(); }";

    /// <summary>
    /// Maps the pixel into the box's coordinates, where length(roundClip[0].xy) is the size of one
    /// pixel. Dividing by it gives the distance in pixels, so the edge fades over one pixel:
    /// coverage is 1 half a pixel inside, 0.5 on the edge and 0 half a pixel outside. Colours are
    /// premultiplied, so all four channels are scaled.
    /// </summary>
    private const string MaskedMain = """

        uniform vec4 roundClip[3];

        void main()
        {
            vec2 point = gl_FragCoord.x * roundClip[0].xy + gl_FragCoord.y * roundClip[0].zw + roundClip[1].xy;
            float distance = roundedBox(point, roundClip[1].zw, roundClip[2]);
            result = shade() * clamp(0.5 - distance / length(roundClip[0].xy), 0.0, 1.0);
        }
        """;

    private readonly GL _gl;
    private readonly uint _name;
    private readonly Shader _shader;
    /// <summary>
    /// In the order of the shader's Uniforms; -1 for a uniform that the linked program does not
    /// use.
    /// </summary>
    private readonly int[] _locations;
    private readonly int _screenSizeLocation, _roundClipLocation;
    /// <summary>
    /// Starts at zero, like the uniform in a newly linked program, so the two agree before the
    /// first Use.
    /// </summary>
    private Vector2 _screenSize;

    private GlProgram(GL gl, uint name, Shader shader)
    {
        _gl = gl;
        _name = name;
        _shader = shader;
        _locations = [.. shader.Uniforms.Select(uniform => gl.GetUniformLocation(name, uniform.Id.Name))];
        _screenSizeLocation = gl.GetUniformLocation(name, "screenSize");
        _roundClipLocation = gl.GetUniformLocation(name, "roundClip");
    }

    /// <summary>A shader that does not compile is logged and replaced by <see cref="Shader.Plain"/>.</summary>
    public static GlProgram Compile(GL gl, Shader shader, ulong keywords, bool isMasked)
    {
        // Bit 0 stands for the first keyword, as in ShaderInputs.Keywords. With three keywords,
        // the value 5 defines the first and the third.
        var defines = string.Concat(shader.Keywords.Where((_, index) => (keywords >> index & 1) != 0).Select(word => $"#define {word}\n"));
        var name = gl.CreateProgram();
        var errors = Attach(gl, name, ShaderType.VertexShader, Version + VertexSource)
            + Attach(gl, name, ShaderType.FragmentShader, Version + defines + Prelude + shader.Source + (isMasked ? MaskedMain : Main));
        gl.LinkProgram(name);
        if (gl.GetProgram(name, ProgramPropertyARB.LinkStatus) != 0) return new GlProgram(gl, name, shader);

        // The log has to be read before the program is deleted.
        var message = $"The shader {shader.Key}.glsl does not compile: {errors}{gl.GetProgramInfoLog(name)}";
        gl.DeleteProgram(name);
        // Without this, a failure of Plain would make Compile call itself forever.
        if (shader == Shader.Plain) throw new InvalidOperationException(message);
        Log.ErrorOnce(message);
        // The mask is kept, so the replacement is still clipped to the rounded box.
        return Compile(gl, Shader.Plain, 0, isMasked);
    }

    public void Use(Vector2 screenSize, RoundClip? roundClip, in ShaderInputs inputs, GlTextures textures)
    {
        // The Uniform calls below act on the current program, so this comes first.
        _gl.UseProgram(_name);
        if (_screenSize != screenSize)
        {
            _screenSize = screenSize;
            _gl.Uniform2(_screenSizeLocation, screenSize);
        }

        // Packs the clip as MaskedMain reads it: the matrix rows, then its translation with the
        // half size, then the radii.
        if (roundClip is var (from, half, radii))
            SetArray(_roundClipLocation, [new(from.X, from.M21, from.M22), new(from.Translation, half.X, half.Y), radii]);

        // Samplers get units from 1 upwards, because unit 0 belongs to the draw call's own
        // texture. Skipped uniforms take no unit.
        var unit = 0;
        for (var index = 0; index < _locations.Length; index++)
        {
            var uniform = _shader.Uniforms[index];
            var location = _locations[index];
            if (location < 0) continue;
            if (uniform.Type == UniformKind.Sampler2D)
            {
                unit++;
                SetTexture(location, unit, inputs.Texture(uniform), textures);
            }
            else
            {
                Set(location, uniform, inputs);
            }
        }
    }

    private static string Attach(GL gl, uint program, ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        gl.AttachShader(program, shader);
        var errors = gl.GetShaderInfoLog(shader);
        // An attached shader is only marked here; OpenGL frees it together with the program.
        gl.DeleteShader(shader);
        return errors;
    }

    private void SetTexture(int location, int unit, Texture? texture, GlTextures textures)
    {
        _gl.Uniform1(location, unit);
        // Bind works on the active unit. Unit 0 is made active again afterwards, because GlDevice
        // binds the draw call's texture without choosing a unit.
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        textures.Bind(texture);
        _gl.ActiveTexture(TextureUnit.Texture0);
    }

    private void SetArray(int location, ReadOnlySpan<Vector4> values) => _gl.Uniform4(location, MemoryMarshal.Cast<Vector4, float>(values));

    /// <summary>
    /// Matrix4x4 is stored by rows and OpenGL reads columns, so matrix * vector in GLSL matches
    /// vector * matrix in .NET.
    /// </summary>
    private void SetMatrix(int location, Matrix4x4 value) =>
        _gl.UniformMatrix4(location, false, MemoryMarshal.Cast<Matrix4x4, float>([value]));

    private void Set(int location, Uniform uniform, in ShaderInputs inputs)
    {
        // Each call has to match the type declared in GLSL, or OpenGL rejects it. Samplers do not
        // get here, as Use handles them.
        switch (uniform.Type)
        {
            case UniformKind.Float: _gl.Uniform1(location, inputs.Vector(uniform).X); break;
            case UniformKind.Vec2: _gl.Uniform2(location, inputs.Vector(uniform).AsVector2()); break;
            case UniformKind.Vec3: _gl.Uniform3(location, inputs.Vector(uniform).AsVector3()); break;
            case UniformKind.Vec4: _gl.Uniform4(location, inputs.Vector(uniform)); break;
            case UniformKind.Mat4: SetMatrix(location, inputs.Matrix(uniform)); break;
            case UniformKind.Array: SetArray(location, inputs.Array(uniform)); break;
        }
    }
}
