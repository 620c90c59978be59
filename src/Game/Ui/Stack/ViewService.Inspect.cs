using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Game.Ui.Stack;

public sealed partial class ViewService : IDUVO, IOxaCheatPage
{
    private const int StressPasses = 100;

    private ViewType _debugView = ViewType.CareerWindowView;

    private static List<ViewType> AllTypes => [.. Enum.GetValues<ViewType>().Where(type => type > ViewType.None)];

    // In the other states, the service waits for an answer that would not come.
    private static List<int> SettableStates => [(int)ServiceState.WaitingForRequests, (int)ServiceState.ScreenHiddenProcessingRequests];

    private EnterExitContext Sections => field ??= new();
    private CollectionInspectorMeta HardTokensMeta => field ??= new("Hard Delay Tokens", showAddButton: false);
    private CollectionInspectorMeta SoftTokensMeta => field ??= new("Soft Delay Tokens", showAddButton: false);
    private CollectionInspectorMeta StackMeta => field ??= CollectionInspectorMeta.Fixed("Stack");
    private CollectionInspectorMeta PopupsMeta => field ??= new("Popups", showAddButton: false);

    void IOxaCheatPage.InspectCheats()
    {
        // Delays come and go all the time. The line stays, so that the rows below do not jump.
        var delay = AnyHardDelayTokensActive ? DescribeDelay("Hard", _hardDelayTokens)
            : AnySoftDelayTokensActive ? DescribeDelay("Soft", _softDelayTokens)
            : " ";
        delay.DuvoLabel().WriteWarning();
    }

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered)
        {
            InspectTokens(HardTokensMeta, _hardDelayTokens);
            InspectTokens(SoftTokensMeta, _softDelayTokens);
            "Test view ".DuvoLabel(90).Select(ref _debugView, AllTypes).Nl();
            InspectType(_debugView);
            InspectState();
        }

        StackMeta.Enter_List([.. _stack.All]).Nl();
        PopupsMeta.Enter_List(_popups).Nl();
        if ("All views".DuvoLabel().IsEntered().Nl()) AllTypes.ForEach(InspectType);
        "View Sources".DuvoLabel().Enter_Inspect(Singleton.Get<ViewServiceCanvasCacheProvider>()).Nl();
    }

    private static string DescribeDelay(string kind, List<IDisposableToken> tokens) => tokens.Count > 0
        ? $"{tokens.Count} {kind} Delay Tokens: (1) {tokens[0].GetNameForInspector()}"
        : $"{kind} Delaying (No Tokens)";

    private static void InspectTokens(CollectionInspectorMeta meta, List<IDisposableToken> tokens)
    {
        if (tokens.AllDisposed()) $"{meta.Label} are Done".DuvoLabel().Nl();
        else meta.Edit_List(tokens).Nl();
    }

    private void InspectState()
    {
        var state = (int)_state;
        if ("State".DuvoLabel(90).Edit_Enum<ServiceState>(ref state, SettableStates).Nl()) _state = (ServiceState)state;
        $"Processing: {(_inSetup ?? _stack.LowestDirty)?.Type ?? ViewType.None}".DuvoLabel().Nl();
        if ("Run Requests Overflow Tests".DuvoLabel("Open and close windows at random?").ClickConfirm("viewStress").Nl())
            FindProvider()?.StartRoutine(RunStressTest());
    }

    private void InspectType(ViewType type)
    {
        type.ToString().DuvoLabel(200).Write();
        var state = GetViewState(type);
        if (state == ViewState.Missing)
        {
            if (PageIcon.Add.Click($"Show {type}")) Show(type);
            if ("Change".DuvoLabel($"Show only {type}").Click()) Show(type, clearStack: true);
        }
        else
        {
            if (state != ViewState.OnTop && PageIcon.Up.Click($"Show {type}")) Show(type);
            if (PageIcon.Close.Click($"Hide {type}")) Hide(type);
        }

        Nl();
    }

    private IEnumerator RunStressTest()
    {
        for (var pass = 0; pass < StressPasses; pass++)
        {
            foreach (var type in AllTypes)
            {
                var chance = Rng.Value;
                if (chance < 0.001f) Show(type, clearStack: true);
                else if (chance < 0.3f) Show(type);
                else if (chance < 0.6f) Hide(type);
            }

            yield return Rng.Value < 0.1f ? Wait.Seconds(3) : null;
        }
    }
}
