namespace Tarnwick.Utils;

/// <summary>Where something is in space and which way it faces. Zero degrees look along z; x is to the right and y up.</summary>
public sealed class Pose3D
{
    /// <summary>The parent pose, which this one moves with.</summary>
    public Pose3D? Parent { get; set; }

    public Vector3 LocalPosition { get; set; }

    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;

    public Vector3 Position => Parent is null ? LocalPosition : Parent.Position + Vector3.Transform(LocalPosition, Parent.Rotation);

    public Quaternion Rotation
    {
        get => Parent is null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>The direction of a rotation without roll, in degrees: yaw to the right, pitch down (-90 to 90).</summary>
    public static Vector2 YawAndPitch(Quaternion rotation)
    {
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);

        // Measured on the right-hand side, because straight up or down has no yaw of its own.
        var yaw = MathF.Atan2(-right.Z, right.X);
        var pitch = MathF.Atan2(-forward.Y, new Vector2(forward.X, forward.Z).Length());
        return new Vector2(float.RadiansToDegrees(yaw), float.RadiansToDegrees(pitch));
    }

    public static Quaternion FromYawAndPitch(Vector2 degrees) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Y), 0);

    public void LookAt(Vector3 point)
    {
        var way = point - Position;
        var yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        var pitch = float.RadiansToDegrees(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length()));
        Rotation = FromYawAndPitch(new Vector2(yaw, pitch));
    }
}
