/*
 * Edits the direction, mode and speed of the animation, and its offset under a foldout. Properties
 * are copied to locals, because they cannot be passed by ref, and written back only after a
 * change.
 */
namespace Game.Ui.Scrolling;

public partial class ScrollRectangleAnimation
{
    public override void Inspect()
    {
        if (!IsSetUp)
        {
            "Not set up".DuvoLabel().WriteWarning();
            return;
        }

        "Direction".DuvoLabel(90).Edit_Enum(ref _direction);
        (_direction == ScrollDirection.Auto ? $"{Direction}" : "").DuvoLabel().Nl();
        var mode = ScrollMode;
        if ("Mode".DuvoLabel(90).Edit_Enum(ref mode).Nl()) ScrollMode = mode;
        if (mode != AnimationSpeedMode.LerpFprDuration)
        {
            var speed = Speed;
            if ("Speed".DuvoLabel(90).Edit(ref speed).Nl()) Speed = speed;
        }

        if (!"Debug".DuvoLabel().IsFoldout().Nl()) return;

        var offset = Offset;
        // Dragging this moves the content at once, since the setter of Offset lays it out and
        // jumps.
        if ("Offset".DuvoLabel(90).Edit(ref offset, 0, ScrollRect!.MaxOffset).Nl()) Offset = offset;
        $"Target: {TargetOffsetInternal:0}".DuvoLabel().Nl();
    }
}
