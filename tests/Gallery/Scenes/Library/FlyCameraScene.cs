/*
 * Flies a camera through a small town by sending key presses and pointer moves to a camera
 * operator. The camera's pose hangs on the operator's, so moving the operator carries the camera
 * along. Hold, Drag and CircleHouse advance the world themselves, which is why their steps ask for
 * no further seconds. The last two steps change the operator's controller and the camera's mask
 * instead.
 */
namespace Gallery.Scenes.Library;

/// <summary>A town of boxes to fly through, with the keys and mouse buttons that its caption names.</summary>
internal sealed class FlyCameraScene : Scene
{
    private const float TownSize = 60;
    private const float StreetLength = 12;
    private const float TallHouse = 6;
    private const int TallHouses = 1;

    private readonly Singleton_CameraOperatorGodMode _operator = new();
    private readonly Camera3D _camera = new();
    private readonly Cat _cat = new();

    protected override IEnumerable<Step> Steps =>
    [
        new("fly on", () => Hold(1, Key.W, Key.E), Seconds: 0),
        new("circle a house", CircleHouse, Seconds: 0),
        new("look to the left", () => Drag(Key.RightMouseButton, new Vector2(540, 960), new Vector2(340, 960)), Seconds: 0),
        new("follow the cat", () => _operator.Controller = _cat),
        new("without tall houses", () => _camera.SetMask(TallHouses, false)),
    ];

    protected override double Seconds => 0.1;

    protected override void Build()
    {
        for (var house = 0; house < 12; house++)
        {
            // The remainder is taken before the sum, so heights run from 3 to 9: house 4 gets 3 +
            // 20 % 7 = 9.
            var size = new Vector3(5, 3 + house * 5 % 7, 5);
            // Four columns at x -18, -6, 6 and 18, and three rows at z -12, 0 and 12, the row
            // coming from a whole-number division. Half the height as y puts the floor at 0.
            var place = new Vector3((house % 4 - 1.5f) * StreetLength, size.Y / 2, (house / 4 - 1) * StreetLength);
            // Houses higher than 6 get their own layer, which the last step hides through the
            // camera's mask. One of exactly 6 stays on layer 0.
            Space3D.Current.Boxes.Add(new BoxCollider3D(place, size) { Layer = size.Y > TallHouse ? TallHouses : 0 });
        }

        _camera.Pose.Parent = _operator.Pose;
        _operator.MainCam = _camera;
        _operator.Pose.LocalPosition = new Vector3(4, 7, -50);
        // Comes after the parent and the operator's position are set, since the direction to the
        // centre depends on where the camera stands.
        _camera.Pose.LookAt(Vector3.Zero);
        Show(
            new Box(Fills.Picture),
            new TownView(_camera, TownSize, () => _cat.GetTargetPosition()),
            new Label("W A S D Q E: fly    Shift: faster\nRight button: look round\nMiddle button: circle a house", Style.Guide)
            {
                Place = Place.Top(60, sides: 40),
            },
            _operator);
    }

    private static void Hold(double seconds, params Key[] keys)
    {
        Array.ForEach(keys, Keyboard.Press);
        World.Run(seconds);
        Array.ForEach(keys, Keyboard.Release);
        // One more step lets the world run with the keys up before the next input.
        World.Step();
    }

    private static void Drag(Key button, Vector2 from, Vector2 to)
    {
        const int Frames = 40;
        // The pointer is brought to the start and a step is run before the button goes down, so
        // the way there is no part of the drag.
        Pointer.Move(from);
        World.Step();
        Keyboard.Press(button);
        World.Step();
        for (var frame = 1; frame <= Frames; frame++)
        {
            // Equal parts on each step: the drag from x 540 to 340 moves 5 units at a time. The
            // last frame lands exactly on the end point.
            Pointer.Move(Vector2.Lerp(from, to, (float)frame / Frames));
            World.Step();
        }

        Keyboard.Release(button);
        World.Step();
    }

    private void CircleHouse()
    {
        var middle = Screen.CanvasSize / 2;
        // Drops the houses behind the camera before projecting, then takes the one nearest the
        // middle of the canvas. At least one house has to be in front, or there is no point to
        // start from.
        var house = Space3D.Current.Boxes.Select(box => _camera.ToView(box.Centre)).Where(view => view.Z > 0)
            .Select(Camera3D.ToCanvas).MinBy(point => Vector2.Distance(point, middle));
        Drag(Key.MiddleMouseButton, house, house + new Vector2(-240, -60));
    }

    /// <summary>Runs round the town, with the camera behind and above it.</summary>
    private sealed class Cat : IGodModeCameraController
    {
        /// <summary>
        /// A circle of radius 60 * 0.4 = 24 on the ground, once round in about 6.3 seconds. It
        /// depends on the elapsed time alone, so the town view and the operator get the same place
        /// at the same moment.
        /// </summary>
        public Vector3 GetTargetPosition()
        {
            var (sine, cosine) = MathF.SinCos((float)Time.Elapsed);
            return new Vector3(sine, 0, cosine) * TownSize * 0.4f;
        }

        /// <summary>
        /// The same whichever way the cat runs, so it does not turn with the circle.
        /// </summary>
        public Vector3 GetCameraOffsetPosition() => new(6, 16, -26);
    }
}
