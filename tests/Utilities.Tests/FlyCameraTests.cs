/*
 * Checks a free-flying camera operator: moving by keys, looking around, circling a point and
 * following a controller, along with two camera helpers for visibility and layers. The constructor
 * builds a scene with one box and makes the camera a child of the operator, so keys move the
 * operator's pose while looking turns the camera's local one. Tests press keys or move the pointer
 * and then step the world, since input acts during a frame. Keys given to Hold stay down until
 * released.
 */
namespace Utilities.Tests;

public sealed class FlyCameraTests : WorldTest
{
    private static readonly Vector2 Middle = new(540, 960);

    private readonly Singleton_CameraOperatorGodMode _operator;
    private readonly Camera3D _camera = new();

    public FlyCameraTests()
    {
        Space3D.Current.Cameras.Add(_camera);
        // The box is 2 deep around z = 11, so its near face is at z = 10, where a ray from the
        // middle of the screen hits it.
        Space3D.Current.Boxes.Add(new BoxCollider3D(new Vector3(0, 0, 11), new Vector3(2)));
        _operator = Show(new Singleton_CameraOperatorGodMode { Speed = 60 });
        _operator.MainCam!.Pose.Parent = _operator.Pose;
        // Puts the pointer in place and lets a frame pass, so that the first movement in a test is
        // measured from here.
        Pointer.Move(Middle);
        World.Step();
    }

    /// <summary>
    /// A speed of 60 gives one unit per frame, and Shift triples it. With W and E the tilted view
    /// adds only cos 40° = 0.766 along the ground to 1 upwards; scaled to length 1 this is 0.608
    /// and 0.794. Opposite keys cancel out to no movement.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, Key.W)]
    [InlineData(0, 0, 3, Key.W, Key.Shift)]
    [InlineData(0, 0.794f, 0.608f, Key.W, Key.E)]
    [InlineData(-0.7071f, -0.7071f, 0, Key.A, Key.Q)]
    [InlineData(0, 0, 0, Key.W, Key.S)]
    public void Keys_move_the_operator_over_the_ground_however_the_camera_is_tilted(float x, float y, float z, params Key[] keys)
    {
        _camera.Pose.LocalRotation = Pose3D.FromYawAndPitch(new Vector2(0, 40));
        Hold(keys);
        World.Step();
        AssertNear(new Vector3(x, y, z), _operator.Pose.Position);
    }

    [Fact]
    public void A_flying_operator_follows_the_cameras_view()
    {
        _operator.SimulateFlying = true;
        _camera.Pose.LookAt(new Vector3(0, -1, 1));
        Hold(Key.W);
        World.Step();
        AssertNear(new Vector3(0, -0.7071f, 0.7071f), _operator.Pose.Position);
    }

    /// <summary>
    /// A pixel turns the view by a quarter of a degree, so 100 pixels give 25. Moving by 2000 would
    /// give 500, and the pitch stops at 85 or -90.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 25, 0)]
    [InlineData(0, -80, 0, 20)]
    [InlineData(0, -2000, 0, 85)]
    [InlineData(0, 2000, 0, -90)]
    public void The_right_button_looks_around_but_not_over_head_or_feet(float mouseX, float mouseY, float yaw, float pitch)
    {
        // This move happens without the button and must not turn the camera, or the expected
        // angles would be off.
        Pointer.Move(Middle - new Vector2(300));
        World.Step();
        Hold(Key.RightMouseButton);
        Pointer.Move(Middle - new Vector2(300) + new Vector2(mouseX, mouseY));
        World.Step();
        AssertNear(new Vector3(yaw, pitch, 0), Pose3D.YawAndPitch(_camera.Pose.LocalRotation).ToVector3());
    }

    [Fact]
    public void The_middle_button_circles_the_point_that_it_was_pressed_on()
    {
        var centre = new Vector3(0, 0, 10);
        Hold(Key.MiddleMouseButton);
        // The point to circle is picked in this frame, before the pointer moves away from it.
        World.Step();
        // Thirty-six moves of 10 pixels make 360, or 90 degrees at a quarter of a degree each: the
        // operator ends to the side of the point and looks along X.
        for (var i = 1; i <= 36; i++)
        {
            Pointer.Move(Middle + new Vector2(10 * i, 0));
            World.Step();
        }

        AssertNear(new Vector3(-10, 0, 10), _operator.Pose.Position);
        AssertNear(Vector3.UnitX, _camera.Pose.Forward);
        // The distance must not drift over the many small turns.
        Assert.Equal(10, Vector3.Distance(centre, _operator.Pose.Position), 0.001);

        Keyboard.Release(Key.MiddleMouseButton);
        Pointer.Move(Middle);
        World.Step();
        AssertNear(new Vector3(-10, 0, 10), _operator.Pose.Position);
    }

    [Fact]
    public void There_is_no_circling_round_empty_space()
    {
        // From this corner of the screen the ray misses the box, so there is no point to circle.
        Pointer.Move(new Vector2(10, 1900));
        Hold(Key.MiddleMouseButton);
        World.Step();
        Pointer.Move(Middle);
        World.Step();
        AssertNear(Vector3.Zero, _operator.Pose.Position);
    }

    [Fact]
    public void A_controller_leads_the_camera_until_it_is_destroyed()
    {
        var target = Show(new Target());
        _operator.Controller = target;
        Hold(Key.W);
        World.Step();
        // Target position plus offset: (5, 0, 9) + (0, 3, -4). The held W has no effect, and the
        // camera looks back along the offset.
        AssertNear(new Vector3(5, 3, 5), _operator.Pose.Position);
        AssertNear(Vector3.Normalize(new Vector3(0, -3, 4)), _camera.Pose.Forward);

        target.GameObject.Destroy();
        // Leaves time for the destruction and for the operator to notice it and drop the
        // reference.
        World.Run(2 * World.FrameSeconds);
        Assert.Null(_operator.Controller);
    }

    /// <summary>
    /// A size of 11 around a point 10 behind the camera reaches past it, so the object counts as
    /// visible although its centre is not.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 0, true)]
    [InlineData(30, 0, 10, 0, false)]
    [InlineData(0, 0, -10, 0, false)]
    [InlineData(0, 0, -10, 11, true)]
    public void A_camera_sees_what_is_in_front_of_it_or_close(float x, float y, float z, float size, bool isSeen) =>
        Assert.Equal(isSeen, _camera.IsInCameraViewArea(new Vector3(x, y, z), size));

    [Fact]
    public void A_camera_shows_all_layers_but_those_that_it_was_told_to_leave_out()
    {
        int[] layers = [0, 5, 31];
        _camera.SetMask(5, false);
        Assert.Equal([true, false, true], layers.Select(_camera.GetMask));
        // Leaves layer 31 alone, and the next call adds layer 5 without disturbing it.
        _camera.SetMaskRemoveOthers(31);
        _camera.SetMask(5, true);
        Assert.Equal([false, true, true], layers.Select(_camera.GetMask));
    }

    private static void Hold(params Key[] keys) => Array.ForEach(keys, Keyboard.Press);

    /// <summary>
    /// Expected values are rounded to three or four digits, so a distance below 0.01 is accepted.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} in place of {expected}");

    private sealed class Target : Component, IGodModeCameraController
    {
        public Vector3 GetTargetPosition() => new(5, 0, 9);

        public Vector3 GetCameraOffsetPosition() => new(0, 3, -4);
    }
}
