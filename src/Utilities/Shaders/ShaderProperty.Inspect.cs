/*
 * Draws the developer pages on which shader properties and keywords are viewed and edited. For
 * typed properties, Inspect hands a copy of LatestValue to EditValue, which the concrete types
 * override with a control that suits their value. A reported change is stored in LatestValue, and
 * goes on to the globals if the handle has been written there before. The keyword classes at the
 * end have no such path and assign their own properties directly.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class ShaderProperty
{
    public abstract partial class BaseShaderPropertyIndex : IDUVO, IDUVO_ListInspect
    {
        public virtual void Inspect() => ToString().DuvoLabel().Nl();

        public virtual void InspectInList(ref int edited, int index)
        {
            // The single | evaluates both sides, so the icon is still drawn in the pass in which
            // the label is clicked.
            if (ToString().DuvoLabel($"Id: {Id.Value}").ClickLabel() | Icon.Enter.Click($"Inspect {this}")) edited = index;
        }
    }

    public abstract partial class IndexGeneric<T>
    {
        public override void Inspect()
        {
            base.Inspect();
            if (GlobalValueSet) $"Global Value Set: {LatestValue}".DuvoLabel().Nl();
            var value = LatestValue;
            if (!EditValue(ref value).Nl()) return;

            LatestValue = value;
            // A handle that was never written globally only remembers the edit, which reaches a
            // material at the next SetOn.
            if (GlobalValueSet) SetGlobal();
        }

        public override void InspectInList(ref int edited, int index)
        {
            base.InspectInList(ref edited, index);
            if (GlobalValueSet) Icon.Done.Draw("Set as Global value", defaultButtonSize);
        }

        /// <summary>
        /// Without an override, as for MatrixValue, there is no control and no change is reported,
        /// so Inspect never writes.
        /// </summary>
        protected virtual ChangesToken EditValue(ref T value) => ChangesToken.False;
    }

    public sealed partial class FloatValue
    {
        /// <summary>
        /// The pattern does not match while _range is null, so a handle made without limits gets
        /// the unbounded editor.
        /// </summary>
        protected override ChangesToken EditValue(ref float value) =>
            _range is var (min, max) ? Edit(ref value, min, max) : Edit(ref value);
    }

    public sealed partial class FloatFeature
    {
        protected override ChangesToken EditValue(ref float value) => Edit_01(ref value);
    }

    public sealed partial class ColorFeature
    {
        protected override ChangesToken EditValue(ref Color value)
        {
            (DirectiveEnabledForLastValue ? Icon.Active : Icon.InActive).Draw("Keyword", defaultButtonSize);
            var changes = Edit(ref value);
            // LatestValue still holds the old colour here. Assigning GlobalValue writes the
            // globals even if this handle never did before, and switches the keyword on the way
            // through SetOn.
            if (value != LatestValue) GlobalValue = value;
            return changes;
        }
    }

    public sealed partial class ColorFloat4Value
    {
        protected override ChangesToken EditValue(ref Color value) => Edit(ref value);
    }

    public sealed partial class VectorValue
    {
        protected override ChangesToken EditValue(ref Vector4 value)
        {
            if (Icon.Copy.Click("Copy the name"))
            {
                SetCopyPasteBuffer(ToString());
                GameView.ShowNotification("Valiable name copied to buffer");
            }

            // Only an edit of the vector counts as a change; copying the name does not.
            return Edit(ref value);
        }
    }

    public sealed partial class TextureValue
    {
        protected override ChangesToken EditValue(ref Texture? value)
        {
            value.Draw(100);
            // The texture is only shown, so Inspect must not take it for an edit.
            return ChangesToken.False;
        }
    }

    public sealed partial class Feature : IDUVO
    {
        void IDUVO.Inspect()
        {
            var isEnabled = Enabled;
            // The setter writes the global keyword, so it is called only after a click and not at
            // every redraw.
            if (ToString().DuvoLabel("Toggle On/Off").ToggleIcon(ref isEnabled).Nl()) Enabled = isEnabled;
        }
    }

    public sealed partial class KeywordEnum : IDUVO
    {
        void IDUVO.Inspect()
        {
            foreach (var value in Values)
            {
                value.DuvoLabel().Write();
                if (this[value] ? Icon.Delete.Click($"Remove {value}") : Icon.Add.Click($"Add {value}")) this[value] = !this[value];
                Nl();
            }
        }
    }

    public sealed partial class MaterialToggle : IDUVO
    {
        void IDUVO.Inspect()
        {
            var isOn = LastValue;
            // Changes only the remembered value; a material receives it at the next
            // SetOn(material).
            if (ToString().DuvoLabel().ToggleIcon(ref isOn).Nl()) LastValue = isOn;
        }
    }
}
