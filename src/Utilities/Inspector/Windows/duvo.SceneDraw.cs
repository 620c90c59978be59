namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Shapes that pages draw in the world. The game does not show them, but a <see cref="Listener"/> can.</summary>
    public static class SceneDraw
    {
        private static readonly (Vector3 From, Vector3[] To)[] Edges =
        [
            (new(1, 1, 1), [new(1, 1, -1), new(1, -1, 1), new(-1, 1, 1)]),
            (new(-1, 1, 1), [new(-1, -1, 1), new(-1, 1, -1)]),
            (new(1, -1, 1), [new(-1, -1, 1), new(1, -1, -1)]),
            (new(1, 1, -1), [new(-1, 1, -1), new(1, -1, -1)]),
            (new(-1, -1, -1), [new(-1, 1, -1), new(-1, -1, 1), new(1, -1, -1)]),
        ];

        public static Color Color { get => Listener.Color; set => Listener.Color = value; }

        /// <summary>Its actions are called for every line and sphere that is drawn in this world.</summary>
        public static GizmoListener Listener => World.Local<GizmoListener>();

        public static IDisposable SetColorDisposible(Color color) =>
            TwSharp.SetTemporaryValueDisposable(color, static value => Color = value, static () => Color);

        /// <summary>Calls the function for the twelve edges of a box.</summary>
        public static void DrawRotatedCube(Vector3 position, Quaternion rotation, Vector3 size, Action<Vector3, Vector3> drawLine)
        {
            foreach (var (from, ends) in Edges)
            {
                foreach (var to in ends) drawLine(Corner(from), Corner(to));
            }

            Vector3 Corner(Vector3 corner) => position + Vector3.Transform(corner * size / 2, rotation);
        }
    }

    /// <summary>Lines and spheres in the world.</summary>
    public static class Gizmo
    {
        private const float ShortestDirection = 0.00001f;

        public static void DrawSphere(Vector3 position, float radius) => SceneDraw.Listener.Sphere?.Invoke(position, radius);

        public static void DrawWireCube(Vector3 position, Vector3 size) => DrawWireCube(position, Quaternion.Identity, size);

        public static void DrawWireCube(Vector3 position, Quaternion rotation, Vector3 size) =>
            SceneDraw.DrawRotatedCube(position, rotation, size, DrawLine);

        /// <summary>Draws a line of length 1 in that direction.</summary>
        public static void Ray(Vector3 pos, Vector3 direction) =>
            DrawLine(pos, pos + (direction.Length() > ShortestDirection ? Vector3.Normalize(direction) : Vector3.Zero));

        private static void DrawLine(Vector3 from, Vector3 to) => SceneDraw.Listener.Line?.Invoke(from, to);
    }

    /// <inheritdoc cref="SceneDraw.Listener"/>
    public sealed class GizmoListener
    {
        public Color Color { get; set; } = Color.White;

        public Action<Vector3, Vector3>? Line { get; set; }

        public Action<Vector3, float>? Sphere { get; set; }
    }
}
