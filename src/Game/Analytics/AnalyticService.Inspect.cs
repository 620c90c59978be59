/*
 * Shows the analytics service in the inspector: the remembered events first, then the sinks, where
 * a sink with a page of its own can be entered. CountAndSend passes events to Remember only in
 * development builds, so the list stays empty elsewhere. Each remembered event can be opened,
 * edited or copied as text.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Analytics;

public sealed partial class AnalyticService : IDUVO, INeedAttention
{
    /// <summary>
    /// Remember compares before it adds, so the list can reach 10001 events. The next one clears it
    /// and becomes its first entry.
    /// </summary>
    private const int MostRemembered = 10000;

    /// <summary>The events of this run, in development builds.</summary>
    internal List<EventInspector> DebugLog => field ??= [];

    /// <summary>
    /// Created on first use and then kept, because it holds which section is entered from one
    /// Inspect call to the next.
    /// </summary>
    private EnterExitContext Sections => field ??= new();
    private CollectionInspectorMeta EventsMeta => field ??= new("Events", showAddButton: false);

    /// <summary>The attention text of the first sink that has one.</summary>
    public string? NeedAttention() =>
        sinks.All.OfType<INeedAttention>().Select(sink => sink.NeedAttention()).FirstOrDefault(text => text is not null);

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        EventsMeta.Enter_List(DebugLog).Nl();
        foreach (var sink in sinks.All)
        {
            var name = sink.GetType().ToDuvoStringType().DuvoLabel();
            // Sinks without a page are plain labels, shown only while no section is entered.
            if (sink is IDUVO page) name.Enter_Inspect(page).Nl();
            else if (!Sections.IsAnyEntered) name.Nl();
        }
    }

    private void Remember(EventInspector sent)
    {
        if (DebugLog.Count > MostRemembered)
        {
            Log.Error("10K Analytic events. Clearing Debug List");
            DebugLog.Clear();
        }

        DebugLog.Add(sent);
    }

    public sealed partial record EventInspector : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
    {
        string IGotReadOnlyName.GetReadOnlyName() => NameForInspector;

        void IDUVO.Inspect()
        {
            // Loops over a copy, so that setting a parameter cannot disturb the enumeration.
            foreach (var (key, value) in Parameters.ToList())
            {
                var text = $"{value}";
                // An edited value is stored as text, even if it was a number. The dictionary is
                // the same object that was passed to Sent and the sinks.
                if (key.DuvoLabel(200).Edit(ref text).Nl()) Parameters[key] = text;
            }
        }

        void IDUVO_ListInspect.InspectInList(ref int edited, int index)
        {
            $"{NameForInspector}: {Parameters.Values.FirstOrDefault()}".DuvoLabel().Write();
            if (PageIcon.Copy.Click("Log and copy"))
            {
                var text = string.Join('\n', Parameters.Select(entry => $"{entry.Key}: {entry.Value}").Prepend(NameForInspector));
                Log.Info(text);
                SetCopyPasteBuffer(text);
            }

            // Reports the clicked row to the list through the ref argument.
            if (PageIcon.Enter.Click()) edited = index;
        }
    }
}
