/*
 * Draws the editor fields of the lerps, either as a full page through Inspect or as one line of a
 * list through InspectInList. Properties cannot be passed by ref, so each is copied to a local,
 * edited there and written back only after a change; setters therefore run on edits and not in
 * each draw. The overrides of Inspect draw the fields of their base first and add their own below.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Lerp;

public static partial class LinkedLerp
{
    public abstract partial class BaseLerp : IDUVO, IDUVO_ListInspect
    {
        private const int SpeedWidth = 90;

        public virtual void Inspect()
        {
            GetReadOnlyName().DuvoLabel().Write_ForCopy().Nl();
            "Lerp Speed Mode ".DuvoLabel().Write();
            EditMode();
            DrawIsPossible();
            Nl();
            if (LerpMode == LerpSpeedMode.UnlinkedSpeed) EditSpeed("Speed".DuvoLabel(SpeedWidth));
            if (UsingLinkedThreshold) EditSpeed("Max Speed".DuvoLabel(SpeedWidth));
            Nl();
        }

        /// <summary>
        /// Has room for one setting: the speed if the lerp has its own, the threshold if it uses a
        /// linked one, otherwise the mode. A caller can pass the same variable for a whole list,
        /// since edited changes only on a click.
        /// </summary>
        public virtual void InspectInList(ref int edited, int ind)
        {
            DrawIsPossible();
            var name = GetReadOnlyName();
            if (LerpMode == LerpSpeedMode.UnlinkedSpeed)
            {
                EditSpeed($"{name} Speed".DuvoLabel());
            }
            else if (UsingLinkedThreshold)
            {
                EditSpeed($"{name} Thld".DuvoLabel());
            }
            else
            {
                $"{name} Mode".DuvoLabel().Write();
                EditMode();
            }

            if (Icon.Enter.Click()) edited = ind;
        }

        private void EditMode()
        {
            var mode = LerpMode;
            if (Edit_Enum(ref mode)) LerpMode = mode;
        }

        private void EditSpeed(TextLabel label)
        {
            var speed = SpeedLimit;
            if (label.Edit(ref speed)) SpeedLimit = speed;
        }

        private void DrawIsPossible()
        {
            if (Enabled) Icon.Active.Draw("Lerp Possible", defaultButtonSize);
            else Icon.InActive.Draw("Lerp Not Possible", defaultButtonSize);
        }
    }

    public abstract partial class BaseFloatLerp
    {
        public override void Inspect()
        {
            base.Inspect();
            $"{CurrentValue} => {TargetValue}".DuvoLabel().Nl();
        }
    }

    public partial class ShaderFloat
    {
        public override void Inspect()
        {
            base.Inspect();
            var target = TargetValue;
            if ("Target".DuvoLabel(90).Edit(ref target).Nl()) TargetValue = target;

            var value = CurrentValue;
            "Value".DuvoLabel(90).Edit(ref value).Nl();
            // The getter still returns the value from before the edit, so equality means that
            // nothing was entered.
            if (value == CurrentValue) return;

            CurrentValue = value;
            // The setter only stores the value; without this call the shader would not show it
            // before the next pass.
            Set();
        }
    }

    public abstract partial class BaseMaterialTextureTransition
    {
        public override void Inspect()
        {
            base.Inspect();
            "On Start:".DuvoLabel(90).Edit_Enum(ref _onStart).Nl();

            var texture = Current;
            $"Texture[{_targetTextures.Count}]".DuvoLabel().Edit(ref texture).Nl();
            // A pick becomes a request and blends in. The setter ignores null, so emptying the
            // field changes nothing.
            if (texture != Current) TargetTexture = texture;
        }
    }
}
