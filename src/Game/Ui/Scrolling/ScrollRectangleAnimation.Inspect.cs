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

        $"Direction: {Direction}".DuvoLabel().Nl();
        var mode = ScrollMode;
        if ("Mode".DuvoLabel(90).Edit_Enum(ref mode).Nl()) ScrollMode = mode;
        if (mode != AnimationSpeedMode.LerpFprDuration)
        {
            var speed = Speed;
            if ("Speed".DuvoLabel(90).Edit(ref speed).Nl()) Speed = speed;
        }

        $"Offset: {Offset:0}, target: {TargetOffsetInternal:0}".DuvoLabel().Nl();
    }
}
