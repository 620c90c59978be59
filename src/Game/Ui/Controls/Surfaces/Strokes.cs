namespace Game.Ui.Controls.Surfaces;

/// <summary>Drawing functions that several controls share.</summary>
public static class Strokes
{
    extension(Mesh mesh)
    {
        /// <summary>A highlight along the upper edge of a box.</summary>
        public void AddShine(Rect rect, Corners corners, float strength = 0.22f)
        {
            var light = Color.White;
            var fill = new Gradient(light.WithAlpha(strength), light.WithAlpha(strength * 0.15f), light.WithAlpha(0), 0.6f);
            mesh.AddBox(rect, fill with { Length = Math.Min(rect.Height, 160) }, corners, outline: 3);
        }

        public void AddDisc(Vector2 centre, float radius, Gradient fill) =>
            mesh.AddBox(Rect.Around(centre, new Vector2(2 * radius)), fill, Corners.Round);

        /// <summary>A strip of tape with torn ends, rotated counter-clockwise.</summary>
        public void AddTape(Vector2 centre, Vector2 size, float degrees = 0, float opacity = 0.94f)
        {
            var place = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)) * Matrix3x2.CreateTranslation(centre);
            var half = size / 2;
            var toothDepth = Math.Min(5, size.Y * 0.16f);
            var steps = 2 * Math.Clamp((int)MathF.Round(size.Y / 9), 2, 40);
            Span<Vector2> outline = stackalloc Vector2[2 * steps + 2];
            for (var i = 0; i <= steps; i++)
            {
                var right = new Vector2(half.X - i % 2 * toothDepth, half.Y - size.Y * i / steps);
                outline[i] = Vector2.Transform(right, place);
                outline[steps + 1 + i] = Vector2.Transform(-right, place);
            }

            mesh.AddPolygon(outline, Palette.Tape.WithAlpha(opacity));
            AddBand(mesh, place, half.X - 6, size.Y * 0.22f, Math.Max(2, size.Y * 0.1f), Palette.TapeLight.WithAlpha(0.8f));
            AddBand(mesh, place, half.X - 3, size.Y * -0.38f, size.Y * 0.12f, Palette.TapeDark.WithAlpha(0.45f));
        }
    }

    private static void AddBand(Mesh mesh, Matrix3x2 place, float reach, float y, float height, Color color)
    {
        mesh.AddPolygon([At(-reach, 1), At(reach, 1), At(reach, -1), At(-reach, -1)], color);

        Vector2 At(float x, int side) => Vector2.Transform(new Vector2(x, y + side * height / 2), place);
    }
}
