namespace Engine.Drawing.Rendering;

/// <summary>Properties of the matrix that transforms an object's coordinates to pixels.</summary>
internal static class PixelTransforms
{
    extension(Matrix3x2 transform)
    {
        public bool IsUpright => MathF.Abs(transform.M12) + MathF.Abs(transform.M21) < 1e-5f;

        public Vector2 Stretch => new(transform.X.Length(), transform.Y.Length());
    }
}
