/*
 * Draws a service's page, with the types it has registered under, and its list row, which reports
 * a click by writing its index to the caller's variable.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class Singleton
{
    public abstract partial class BehaniourBase : IDUVO, IDUVO_ListInspect
    {
        public virtual void Inspect()
        {
            $"Registered as {string.Join(", ", _typesToRemove.Select(type => type.ToDuvoStringType()))}".DuvoLabel().WriteBig();
            var name = "MGMT: " + GetReadOnlyName();
            // Offered only while editing, and gone once the object carries the name.
            if (DuvoEditorOnly.IsEditing && GameObject.Name != name && "Set Go Name".DuvoLabel(name).Click().Nl()) GameObject.Name = name;
        }

        public virtual void InspectInList(ref int edited, int index)
        {
            // Nothing could switch the page that shows this row on again.
            if (!IsBeingDrawn(this)) InspectActivity();
            // The single | evaluates both sides, so the button is drawn even when the label was
            // clicked.
            if (GetReadOnlyName().DuvoLabel().ClickLabel() | this.Click_Enter_Attention()) edited = index;
        }

        private void InspectActivity()
        {
            // An active component under a disabled object gets a warning in place of the switch.
            if (Active && !GameObject.IsActiveInHierarchy) Icon.Warning.Draw("Object is disabled in hierarchy", defaultButtonSize);
            else if (Active && Icon.Active.Click("Make Inactive")) Active = false;
            else if (!Active && Icon.InActive.Click("Make Active")) Active = true;
        }
    }
}
