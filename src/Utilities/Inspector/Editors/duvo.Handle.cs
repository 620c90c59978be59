// Handles belong to an editor's scene view. Here they have no effect, but pages may call them.
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Handles in an editor's scene view; without effect in the game.</summary>
    public static class Handle
    {
        /// <summary>The shape of a handle.</summary>
        public enum HandleCap { Arrow, Circle, Cone, Cube, Cylinder, Dot, Rectangle, Sphere }

        /// <summary>Whether a label follows only the camera's rotation or also its distance.</summary>
        public enum Scaling { RotateOnly, RotateAndScale }

        public static Quaternion CameraRotation => Quaternion.Identity;

        public static void Line(Vector3 from, Vector3 to, Color color, float thickness = 1) { }

        public static bool Button(Vector3 position, Vector3 direction, Vector3 offset, HandleCap shape = HandleCap.Dot,
            Scaling scaling = Scaling.RotateOnly, string label = "", float size = 1) => false;

        public static void Bazier(BezierCurve curve, Vector3 startPoint, Vector3 endPoint, Color color, Texture? texture = null,
            float width = 1)
        {
        }

        public static ChangesToken Position(Vector3 position, out Vector3 newPosition)
        {
            newPosition = position;
            return ChangesToken.False;
        }

        public static ChangesToken FreeMove(Vector3 position, out Vector3 newPosition, HandleCap shape = HandleCap.Dot,
            Scaling scaling = Scaling.RotateOnly, float size = 1, float snapSize = 0) => Position(position, out newPosition);

        public static void DrawWireCube(Vector3 position, Quaternion rotation, Vector3 size) { }

        public static void DrawWireCube(Vector3 position, Vector3 size) { }

        public static void DrawWireDisc(Vector3 position, float radius, Vector3 normal) { }

        public static void Label(string text, Vector3 position) { }

        public static void Label(string text, Vector3 position, Color color) { }

        public static void Label(string text, Vector3 position, DuvoGuiStyle? style) { }

        public static void Label(string text, Vector3 position, Vector3 offset, Scaling scaling) { }

        public static void Label(string text, Vector3 position, Vector3 offset, Color color, Scaling scaling) { }

        public static float HandleSize(Vector3 position) => 0.5f;

        public static void RotateOffset(ref Vector3 offset) { }
    }

    /// <summary>Functions of an editor's scene view.</summary>
    public static class EditorViewDuvo
    {
        public static void RefocusIfLocked(object? current, object? target) { }

        public static void Lock_UnlockClick(object? obj) { }
    }
}
