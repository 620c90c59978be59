using static Tarnwick.Inspect.duvo;

namespace Game.Data.Monitoring;

public sealed partial record MonitoringLogData : IDUVO, IDUVO_ListInspect, IGotReadOnlyName, INeedAttention
{
    string IGotReadOnlyName.GetReadOnlyName() => $"{Type} {Title}";

    string? INeedAttention.NeedAttention() => Type == LogType.Error ? $"{Type}" : null;

    void IDUVO.Inspect()
    {
        Title.DuvoLabel().WriteBig();
        $"{Type}".DuvoLabel().Nl();
        if (Stacktrace != "") Stacktrace.DuvoLabel().Write_ForCopy_Big().Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        if (Type == LogType.Error) PageIcon.Warning.Draw(defaultButtonSize);
        if (PageIcon.Enter.Click("Open")) edited = index;
        if (PageIcon.Copy.Click("Copy")) SetCopyPasteBuffer(ToString());
        if ($"[{Type}] {Title.FirstLine()}".DuvoLabel(Styles.ListLabel).ClickLabel()) edited = index;
    }
}

public sealed partial class MonitoringService : IDUVO
{
    private List<MonitoringLogData>? _shownLogs;
    private int _shownIndex;

    private CollectionInspectorMeta LogsMeta => field ??= CollectionInspectorMeta.Fixed("logs");

    void IDUVO.Inspect()
    {
        $"Show {LogIndex}".DuvoLabel(100).Write();
        if (PageIcon.Copy.Click("Copy all").Nl()) SetCopyPasteBuffer(string.Join('\n', _logs));
        if (_shownIndex != LogIndex)
        {
            _shownLogs = [.. _logs];
            _shownIndex = LogIndex;
        }

        LogsMeta.Edit_List(_shownLogs).Nl();
    }
}
