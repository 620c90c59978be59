/*
 * Draws the explorer, its states and their entries in an immediate-mode inspector, where a single
 * call both shows a control and reports its click or edit. Inspect passes the object at hand and
 * the explorer on through Drawn, because the rows and pages of the list have no parameter for
 * them. A state draws its name, folder and description, then hands over to its ICfgProperty, whose
 * children open page by page. An index of -1 stands for a list with no page open.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public sealed partial class ICfgObjectExplorer
{
    private int _inspectedState = -1;

    private static BeingDrawn Drawn => World.Local<BeingDrawn>();

    /// <summary>A line for one object: it takes a text from a file, and its own text can be copied.</summary>
    public static ChangesToken DUVO_Static(ICfgCustom target)
    {
        Drawn.Target = target;
        "Load File:".DuvoLabel(90).Write();
        target.LoadCfgOnDrop();
        Nl();
        if (Icon.Copy.Click("Copy Component Data").Nl()) ICfgExtensions.copyBufferValue = target.Encode()?.ToString();
        return ChangesToken.False;
    }

    /// <param name="target">States can be taken from this object and written back into it.</param>
    public ChangesToken Inspect(ICfg? target)
    {
        var changes = ChangeTrackStart();
        Drawn.Target = target;
        Drawn.Explorer = this;
        "Saved CFGs:".DuvoLabel().Edit_List(states, ref _inspectedState, out var added);
        if (added is not null && target is not null)
        {
            // Capture builds a new ICfgProperty from the current name, so the name given here is
            // carried over into it.
            added.NameForInspector = target.GetNameForInspector();
            added.comment = TimeStamp;
            added.Capture(target);
        }

        object? file = null;
        // The file field appears only while the list is shown; a chosen file becomes a further
        // state and leaves the object untouched.
        if (_inspectedState == -1 && "From File:".DuvoLabel(65).Edit(ref file).Nl()) Load(file!);
        // Otherwise a state drawn later, outside this method, would still offer to load into or
        // save from this object.
        Drawn.Target = null;
        return changes;
    }

    /// <summary>What the rows and pages of the states need to know.</summary>
    private sealed class BeingDrawn
    {
        public ICfg? Target { get; set; }

        public ICfgObjectExplorer? Explorer { get; set; }
    }

    public sealed partial class CfgState : IDUVO, IDUVO_ListInspect
    {
        private const int CountWidth = 60;
        private const int CommentHeight = 100;

        public void InspectInList(ref int edited, int index)
        {
            var text = dataExplorer.data.ToString();
            if (!text.IsNullOrEmpty() && Icon.Copy.Click("Copy the text")) SetCopyPasteBuffer(text);

            $"{GetCount()}".DuvoLabel(CountWidth).Edit(ref dataExplorer.tag!);
            if (Drawn.Target is { } target)
            {
                var name = target.GetNameForInspector();
                if (Icon.Load.ClickConfirm("sfgLoad", this, "Decode Data into " + name)) WriteTo(target);
                if (Icon.Save.ClickConfirm("cfgSave", this, "Save data from " + name)) Capture(target);
            }

            if (Icon.Enter.Click(comment == "" ? "Explore" : comment)) edited = index;
        }

        public void Inspect()
        {
            // The head describes the state as a whole and gives way once an entry has opened its
            // own page.
            if (!dataExplorer.IsChildOpen) InspectHead();
            dataExplorer.Nested_Inspect();
        }

        private void InspectHead()
        {
            // A local, because a ref argument cannot go through the conditional access; an edit is
            // stored back below and reaches the save button at the next pass.
            var folder = Drawn.Explorer?.fileFolderHolder ?? "";
            this.inspect_Name();
            if (NameForInspector != "" && Icon.Save.Click("Save To Assets")) SaveToAssets(folder);
            Nl();

            if (Drawn.Target is { } target)
            {
                // An emptied name is refilled within the same pass: an object named "Door" gives
                // "Door config".
                if (NameForInspector == "") NameForInspector = target.GetNameForInspector() + " config";
                if ("Save To:".DuvoLabel(50).Edit(ref folder).Nl()) Drawn.Explorer!.fileFolderHolder = folder;
            }

            if ("Description".DuvoLabel().IsFoldout().Nl()) EditBig(ref comment!, CommentHeight).Nl();
        }
    }

    public sealed partial class ICfgProperty : IDUVO, IDUVO_ListInspect
    {
        private const int CountWidth = 50;

        private int _inspectedTag = -1;

        /// <summary>One of the entries below takes the place of this one's page.</summary>
        internal bool IsChildOpen => _inspectedTag != -1;

        public void Inspect()
        {
            var children = Open();
            var changes = ChangeTrackStart();
            if (children is not null) tag.DuvoLabel().Edit_List(children, ref _inspectedTag);
            if (!IsChildOpen)
            {
                InspectData();
                Nl();
                if (Dirty && Icon.Refresh.Click("Update data string from tags")) UpdateData();
                if (Dirty && Icon.Load.Click("Load from data String").Nl()) Reload();
            }

            // Compares whole texts, which would be too much for every pass.
            if (changes) Dirty = DiffersFromText();
        }

        public void InspectInList(ref int edited, int index)
        {
            $"{GetCount()}".DuvoLabel(CountWidth).Write();
            Edit(ref tag!);

            // Plain data is edited within the row; nested data needs a page of its own, which
            // setting edited to this index requests.
            if (!IsNested) InspectData();
            else if (Icon.Enter.Click("Explore data")) edited = index;

            if (Icon.Copy.Click($"Copy {tag} data to buffer."))
            {
                ICfgExtensions.copyBufferValue = data.ToString();
                ICfgExtensions.copyBufferTag = tag;
            }

            // Nothing can be pasted while the buffer is null, as it is after copying an entry
            // whose data has no text.
            if (ICfgExtensions.copyBufferValue is { } copied && Icon.Paste.Click($"Paste {ICfgExtensions.copyBufferTag} Data"))
                Replace(new CfgData(copied));
            Nl();
        }

        private void InspectData()
        {
            var edited = data;
            edited.Inspect();
            // Compared as text, so that a pass without an edit does not call Replace.
            if (edited.ToString() != data.ToString()) Replace(edited);
        }
    }
}
