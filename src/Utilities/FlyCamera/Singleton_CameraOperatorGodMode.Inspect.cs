/*
 * Shows the flying camera's settings for editing. A property cannot be passed by reference, so
 * each value goes through a local and is written back only when its row reports a change. Drawing
 * also has an effect: reading MainCam can pick the camera that Update then moves.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class Singleton_CameraOperatorGodMode
{
    private const int CameraWidth = 90;
    private const int NumberWidth = 90;

    public override void Inspect()
    {
        InspectCamera();
        var speed = Speed;
        if ("Speed:".DuvoLabel("Speed of movement", NumberWidth).Edit(ref speed).Nl()) Speed = speed;
        var sensitivity = Sensitivity;
        if ("Sensitivity:".DuvoLabel("How fast camera will rotate", NumberWidth).Edit(ref sensitivity).Nl()) Sensitivity = sensitivity;

        var flying = SimulateFlying;
        if ("Flying".DuvoLabel("Looking up/down will make camera move up/down.").ToggleIcon(ref flying).Nl()) SimulateFlying = flying;
        var disableRotation = DisableRotation;
        if ("Disable Rotation".DuvoLabel().ToggleIcon(ref disableRotation).Nl()) DisableRotation = disableRotation;
        var withoutRmb = RotateWithoutRmb;
        // While rotation is disabled, the short circuit leaves this row undrawn and the stored
        // choice untouched.
        if (!DisableRotation && "Rotate without RMB".DuvoLabel().ToggleIcon(ref withoutRmb).Nl()) RotateWithoutRmb = withoutRmb;
        var onlyInEditor = OnlyInEditor;
        if ("Editor Only".DuvoLabel().ToggleIcon(ref onlyInEditor).Nl()) OnlyInEditor = onlyInEditor;

        // While a controller is set, OnUpdateInternal returns before it reads keys or mouse.
        if (Controller is not null) "Controller Assigned".DuvoLabel().Nl();
    }

    private void InspectCamera()
    {
        var camera = MainCam;
        if ("Main Camera".DuvoLabel(CameraWidth).Select(ref camera, Space3D.Current.Cameras, allowInsert: false).Nl()) MainCam = camera;

        // Operator and camera need separate poses: the operator's is turned back upright every
        // frame, which would undo the camera's own turning.
        if (MainCam is null) "Camera is missing, spin around will not work".DuvoLabel().WriteWarning();
        else if (MainCam.Pose == Pose) "Camera should be a Child Object of the Camera Operator".DuvoLabel().WriteWarning();
    }
}
