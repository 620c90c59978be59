/*
 * Draws the stored log and its single entries. InspectableLogging shows the saving switch, the
 * options and the list; LogData supplies its row, its full page and the text for searching.
 */
using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TwLog
{
    public sealed partial record LogData : IDUVO, IDUVO_ListInspect, ISearchable
    {
        public IEnumerator SearchKeywordsEnumerator()
        {
            // A search looks at the message, not at the stack.
            yield return Log;
        }

        public void InspectInList(ref int edited, int index)
        {
            // The single | draws the label even when the icon was clicked; || would skip it in
            // that draw.
            if (this.Click_Enter_Attention() | Log.DuvoLabel().ClickLabel()) edited = index;
        }

        public void Inspect()
        {
            "Log:".DuvoLabel(50).Write_ForCopy(Log, showCopyButton: true).Nl();
            "Stack: ".DuvoLabel().Write_ForCopy_Big(Stack, showCopyButton: true).Nl();
        }
    }

    public sealed partial class InspectableLogging : IDUVO
    {
        private const int FewRecords = 10;
        private const int KeptRecords = 5;

        /// <summary>
        /// Created once and kept, because it remembers which entry is open.
        /// </summary>
        private CollectionInspectorMeta LogMeta =>
            field ??= new CollectionInspectorMeta("Logs", showAddButton: false, showEditListButton: false, showCopyPasteOptions: true);

        public void Inspect()
        {
            var isSaving = SavingLogs;
            if ("Save Logs".DuvoLabel().ToggleIcon(ref isSaving).Nl()) SavingLogs = isSaving;
            if (!LogMeta.IsAnyEntered) InspectOptions();

            if (_logs.Count == 0) "NO LOGS YET".DuvoLabel().Nl();
            else LogMeta.Edit_List(_logs).Nl();
        }

        private void InspectOptions()
        {
            if (_logs.Count > FewRecords)
            {
                // Entries are in order of arrival, so the oldest go: of 12, the first 7 are
                // removed.
                if ($"Clear All But {KeptRecords}".DuvoLabel().ClickConfirm("Del Logs").Nl())
                    _logs.RemoveRange(0, _logs.Count - KeptRecords);
            }
            else if (SavingLogs && "Create Test Logs".DuvoLabel().Click().Nl())
            {
                // Since saving is on, these three come back through Log.Received and appear in the
                // list.
                Log.Info("Debug Log");
                Log.Warning("Log Warning");
                Log.Error("Log Error");
            }
        }
    }
}
