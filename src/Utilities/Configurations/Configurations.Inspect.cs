/*
 * Draws single configurations as list rows, and a set of them as a page, a list row or a one-line
 * shortcut. A row activates its configuration or saves into it, while the set's views choose by
 * index through SelectActive. Both ways lead to the one active value that the kind shares, so a
 * choice made in one view shows in the others.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public abstract partial class Configuration : IDUVO_ListInspect
{
    /// <summary>Green while it is the active one.</summary>
    public virtual void InspectInList(ref int edited, int index)
    {
        var isActive = ActiveConfiguration == this;
        using var background = SetBgColorDisposable(isActive ? new Color(0, 1, 0) : Gui.BackgroundColor);
        // False on the active row and also when none is active, so clearing is offered only while
        // a different configuration is active. It empties the data; the entry stays in the list.
        var isOtherActive = ActiveConfiguration is not null && !isActive;
        if (isOtherActive && !data.IsEmpty && Icon.Clear.ClickConfirm("dlCfg" + index, "Delete this configuration?")) data.Clear();

        Edit(ref name!);
        if (isActive)
        {
            if (Icon.Close.Click("Leave it")) ActiveConfiguration = null;
            if (Icon.Save.Click("Save the present state")) SaveCurrentState();
        }
        else if (data.IsEmpty)
        {
            // Without data there is nothing to apply, so the row offers saving in place of
            // activation.
            if (Icon.SaveAsNew.Click("Save the present state")) SaveCurrentState();
        }
        else if (Icon.Play.Click("Make it the active one"))
        {
            SetAsCurrent();
        }
    }
}

public abstract partial class ConfigurationsSO_Base : IDUVO
{
    private const int LabelWidth = 90;

    /// <summary>The page of a set of configurations, or a way to create it.</summary>
    public static ChangesToken Inspect<T>(ref T? asset) where T : ConfigurationsSO_Base, new()
    {
        if (asset is not null)
        {
            asset.Nested_Inspect().Nl();
            return ChangesToken.False;
        }

        "Configs".DuvoLabel(LabelWidth).Edit(ref asset);
        // The new set exists only in the caller's variable, which the caller has to keep.
        if (Icon.Create.Click("Create new Config").Nl()) asset = new T();
        return ChangesToken.False;
    }

    public virtual void Inspect() { }
}

public abstract partial class SO_Configurations_Generic<T> : IDUVO_ListInspect
{
    /// <summary>The choice of the active configuration in one line.</summary>
    public ChangesToken InspectShortcut()
    {
        var changes = ChangeTrackStart();
        if (configurations.Count == 0)
        {
            // The active value is reached through the first configuration, so an empty list has
            // nothing to select and offers only creation.
            if ("New {0}".F(typeof(T)).DuvoLabel().Click()) configurations.Add(new T());
            return changes;
        }

        SelectActive();
        if (ActiveConfiguration is { } active && Icon.Save.Click("Save the present state")) active.SaveCurrentState();
        return changes;
    }

    public virtual void InspectInList(ref int edited, int index)
    {
        SelectActive();
        if (Icon.Enter.Click()) edited = index;
    }

    public override void Inspect() => "Configurations".DuvoLabel().Edit_List(configurations).Nl();

    private void SelectActive()
    {
        // The index is -1 when none is active or the active one is not in this list. It is written
        // back only on a change, because the setter applies the chosen state.
        var index = IndexOfActiveConfiguration;
        if (Select_Index(ref index, configurations)) IndexOfActiveConfiguration = index;
    }
}
