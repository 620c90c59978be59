namespace Tarnwick.Utils;

/// <summary>Copies of shared materials, so that changing one element does not change the others.</summary>
public static partial class MaterialInstancer
{
    /// <summary>Copies the first graphic's material and assigns the copy to all of them.</summary>
    public sealed partial class ForUiGraphics(params IEnumerable<Graphic?> graphics)
    {
        public List<Graphic?> MaterialUsers { get; } = [.. graphics];

        public Material? MaterialInstance => field ??= Copy();

        private Material? Copy()
        {
            if (MaterialUsers.TryGet(0) is not { IsDestroyed: false, Material: { } shared }) return null;

            var copy = new Material(shared);
            foreach (var user in MaterialUsers) user?.Material = copy;
            return copy;
        }
    }

    /// <summary>A copy that the caller assigns to graphics itself.</summary>
    public sealed partial class Unmanaged(Material? sourceMaterial)
    {
        public Material? Instance
        {
            get
            {
                if (sourceMaterial is not null) return field ??= new Material(sourceMaterial);

                TwLog.ChillLogger.LogErrorOnce("No sourceMaterial in material instancer", "noSrcMat");
                return null;
            }
        }
    }

    /// <summary>One material that is reused for every shader.</summary>
    public sealed partial class ByShader
    {
        private readonly Material _instance = new(Shader.Plain);

        public Material Get(Shader shader)
        {
            _instance.Shader = shader;
            return _instance;
        }
    }
}
