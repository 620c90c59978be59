using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Lerp;

public static partial class LinkedLerp
{
    private const int NameWidth = 90;

    public abstract partial class BaseVector2Lerp
    {
        public override void Inspect()
        {
            var changes = ChangeTrackStart();
            base.Inspect();
            if (changes) TargetValue = CurrentValue;
            var target = TargetValue;
            if (Enabled && "Target".DuvoLabel(NameWidth).Edit(ref target).Nl()) TargetValue = target;
        }

        public override void InspectInList(ref int edited, int ind)
        {
            var changes = ChangeTrackStart();
            base.InspectInList(ref edited, ind);
            if (changes) TargetValue = CurrentValue;
        }
    }

    public abstract partial class BaseQuaternionLerp
    {
        public override void Inspect()
        {
            base.Inspect();
            var target = TargetValue;
            if (Enabled && "Target".DuvoLabel(NameWidth).Edit(ref target).Nl()) TargetValue = target;
        }
    }

    public abstract partial class BaseColorLerp
    {
        public override void Inspect()
        {
            base.Inspect();
            var target = TargetValue;
            if (Edit(ref target).Nl()) TargetValue = target;
        }
    }

    public sealed partial class Vector3Value
    {
        public override void Inspect()
        {
            base.Inspect();
            var target = TargetValue;
            if (Enabled && "Target".DuvoLabel(NameWidth).Edit(ref target).Nl()) TargetValue = target;
        }
    }

    public sealed partial class FloatValue
    {
        public override void InspectInList(ref int edited, int ind)
        {
            var target = TargetValue;
            var name = GetReadOnlyName().DuvoLabel(NameWidth);
            if (MinMax ? name.Edit(ref target, Min, Max) : name.Edit(ref target)) TargetValue = target;
            if (Icon.Enter.Click()) edited = ind;
        }
    }

    public sealed partial class QuaternionValue
    {
        public override void InspectInList(ref int edited, int ind)
        {
            var target = TargetValue;
            if (GetReadOnlyName().DuvoLabel(NameWidth).Edit(ref target)) TargetValue = target;
            if (Icon.Enter.Click()) edited = ind;
        }
    }

    public sealed partial class GraphicAlpha
    {
        public override void Inspect()
        {
            base.Inspect();
            var isHidden = SetZeroOnStart;
            if ("Set zero On Start".DuvoLabel().ToggleIcon(ref isHidden).Nl()) SetZeroOnStart = isHidden;
        }
    }
}
