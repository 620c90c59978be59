/*
 * Draws the latest commands and the response times per path in the inspector. The commands are
 * shown from a copy that is kept between draws.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Server.Sending;

public sealed partial class MessageExecutorService : IDUVO
{
    private List<IMessage>? _shownLogs;

    private EnterExitContext Sections => field ??= new EnterExitContext();

    private CollectionInspectorMeta LogsMeta => field ??= CollectionInspectorMeta.Fixed("All Logs");

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        // The queue is not a List, so a copy is shown. It is made anew only when the two sequences
        // differ.
        if (_shownLogs is null || !_sent.SequenceEqual(_shownLogs)) _shownLogs = [.. _sent];
        LogsMeta.Enter_List(_shownLogs).Nl();
        "Times".DuvoLabel().Enter_Dictionary(Statistic).Nl();
    }
}

public sealed partial class MessageStatisticData : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        "Historic".DuvoLabel(Styles.ListLabel).Nl();
        // The ref lets an edit change the stored time itself.
        for (var i = 0; i < _latest.Length; i++) Edit(ref _latest[i]).Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        $"Max: {Max} | Avarage: {Average}".DuvoLabel(220).Write();
        if (PageIcon.Enter.Click("Inspect")) edited = index;
    }
}
