namespace Tarnwick.Utils;

/// <summary>Names a point for the camera to look at, and the camera operator's way from there.</summary>
public interface IGodModeCameraController
{
    Vector3 GetTargetPosition();

    Vector3 GetCameraOffsetPosition();
}

/// <summary>
/// Flies a camera through space: W, A, S, D, Q and E move its operator, faster with Shift; the right mouse button looks around, and the
/// middle one circles the box that it was pressed on. The operator moves and the camera, its child, turns.
/// </summary>
public partial class Singleton_CameraOperatorGodMode : Singleton.BehaniourBase
{
    private const float HurryFactor = 3;
    private const float UprightingSpeed = 160;
    private const float FocusingSpeed = 200;
    private const float FocusedDegrees = 1;
    private const float OrbitSensitivity = 5;
    private const float LowestPitch = 85;
    private const float HighestPitch = -90;

    // Sensitivities are degrees for twenty canvas units of the mouse.
    private const float TurnPerUnit = 0.05f;

    private Camera3D? _mainCam;
    private Vector2 _pointer, _mouse;
    private Vector2 _camOrbit;
    private Vector3 _spinCenter;
    private float _orbitDistance;
    private bool _orbitingFocused;

    public override string InspectedCategory => Singleton.Categories.SCENE_MGMT;

    /// <summary>The operator's own place, to which the camera's is relative.</summary>
    public Pose3D Pose { get; } = new();

    /// <summary>The first camera, unless another one is set. No camera moves before this property is used.</summary>
    public Camera3D? MainCam { get => _mainCam ??= Space3D.Current.Cameras.TryGet(0); set => _mainCam = value; }

    /// <summary>If set, it moves the camera instead of the keys.</summary>
    public IGodModeCameraController? Controller { get; set; }

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 20;

    public float Sensitivity { get; set; } = 5;

    public bool DisableRotation { get; set; }

    public bool RotateWithoutRmb { get; set; }

    /// <summary>Whether forward follows the camera's view up and down, too.</summary>
    public bool SimulateFlying { get; set; }

    /// <summary>Whether the camera does not move in a release build.</summary>
    public bool OnlyInEditor { get; set; }

    protected override void OnRegisterServiceInterfaces()
    {
        base.OnRegisterServiceInterfaces();
        RegisterServiceAs<Singleton_CameraOperatorGodMode>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _pointer = Pointer.Position;
    }

    protected override void Update()
    {
        _mouse = (Pointer.Position - _pointer) * TurnPerUnit;
        _pointer = Pointer.Position;
        if (_mainCam is not null && (!OnlyInEditor || World.Current.Options.HasEditor)) OnUpdateInternal(_mainCam);
    }

    protected virtual void OnUpdateInternal(Camera3D camera)
    {
        if (Controller.IsMissing()) Controller = null;
        if (Controller is not null)
        {
            Pose.LocalPosition = Controller.GetTargetPosition() + Controller.GetCameraOffsetPosition();
            camera.Pose.LookAt(Controller.GetTargetPosition());
            return;
        }

        Move(camera.Pose);
        Pose.LocalRotation = LerpUtils.LerpBySpeed(Pose.LocalRotation, Quaternion.Identity, UprightingSpeed, unscaledTime: true);
        if (DisableRotation) return;

        if (RotateWithoutRmb || Keyboard.IsHeld(Key.RightMouseButton)) LookAround(camera.Pose);
        if (Keyboard.WentDown(Key.MiddleMouseButton)) StartOrbit(camera);
        else if (!Keyboard.IsHeld(Key.MiddleMouseButton)) _orbitDistance = 0;
        else if (_orbitDistance > 0) Orbit(camera.Pose);
    }

    private static float Axis(Key plus, Key minus) => (Keyboard.IsHeld(plus) ? 1 : 0) - (Keyboard.IsHeld(minus) ? 1 : 0);

    private void Move(Pose3D camera)
    {
        var direction = camera.Forward * Axis(Key.W, Key.S) + camera.Right * Axis(Key.D, Key.A);
        if (!SimulateFlying) direction.Y = 0;
        direction.Y += Axis(Key.E, Key.Q);

        var speed = Keyboard.IsHeld(Key.Shift) ? Speed * HurryFactor : Speed;
        Pose.LocalPosition += direction.Direction() * speed * Time.DeltaTime;
    }

    private void LookAround(Pose3D camera)
    {
        var angles = Pose3D.YawAndPitch(camera.LocalRotation) + new Vector2(_mouse.X, -_mouse.Y) * Sensitivity;
        angles.Y = Math.Clamp(angles.Y, HighestPitch, LowestPitch);
        camera.LocalRotation = Pose3D.FromYawAndPitch(angles);
    }

    private void StartOrbit(Camera3D camera)
    {
        if (Space3D.Current.Cast(camera.RayThrough(Pointer.Position)) is not { } hit) return;

        var before = camera.Pose.Rotation;
        camera.Pose.LookAt(hit);
        _camOrbit = Pose3D.YawAndPitch(camera.Pose.LocalRotation);
        camera.Pose.Rotation = before;

        _spinCenter = hit;
        _orbitDistance = Vector3.Distance(Pose.Position, hit);
        _orbitingFocused = false;
    }

    private void Orbit(Pose3D camera)
    {
        _camOrbit += new Vector2(_mouse.X, -_mouse.Y) * OrbitSensitivity;
        var rotation = Pose3D.FromYawAndPitch(_camOrbit);
        Pose.LocalPosition = _spinCenter + Vector3.Transform(-Vector3.UnitZ * _orbitDistance, rotation);
        if (_orbitingFocused)
        {
            camera.LocalRotation = rotation;
            return;
        }

        camera.LocalRotation = LerpUtils.LerpBySpeed(camera.LocalRotation, rotation, FocusingSpeed, unscaledTime: true);
        _orbitingFocused = TwMath.AngleBetween(camera.LocalRotation, rotation) < FocusedDegrees;
    }
}
