/*
 * Draws the cheat page of the developer panel. The type of the current game state decides between
 * a short status line and the full page. The full page passes each injected service to
 * InspectSection, which either draws the service's cheats in place or offers an entry that opens
 * its own inspector. Which entry is open is kept in _sections, whose context spans the whole draw
 * and which the sections read through InspectingCheats.
 */
using Game.Data.Reports;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Cheats;

/// <summary>The cheats of the running game's services, and the pages of the services that a tester needs most.</summary>
public sealed class OxaCheatsPage : IDUVO
{
    private readonly EnterExitContext _sections = new();

    /// <summary>
    /// The [Inject] properties hold null until this call fills them, so nothing may read them
    /// earlier.
    /// </summary>
    public OxaCheatsPage(DiContainer container) => container.Inject(this);

    /// <summary>Whether the page of one service is open.</summary>
    public bool InspectingCheats => _sections.IsAnyEntered;

    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IMoneyGeneratorService Income { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private ITutorialService Tutorials { get; set; } = null!;
    [Inject] private ILogSenderService Reports { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private ITutorialQuestService Tasks { get; set; } = null!;
    [Inject] private IChargeManager Charges { get; set; } = null!;
    [Inject] private IResetService Resets { get; set; } = null!;
    [Inject] private ILocalizationService Localization { get; set; } = null!;
    [Inject] private IGameStateService GameState { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    void IDUVO.Inspect()
    {
        using var context = _sections.StartContext();
        Nl();
        // The two comparisons below match the exact type, so a state derived from one of them is
        // drawn as a running game.
        var state = GameState.CurrentGameState;
        if (state == typeof(EmptyGameState)) WriteState("Empty Game State...");
        else if (state == typeof(BootstrapGameState)) WriteState("Loading...");
        else InspectGame(state);
    }

    private static void WriteState(string text) => text.DuvoLabel(Styles.BaldText).Nl();

    private void InspectGame(Type state)
    {
        // Unlike the exact comparisons, this also accepts derived states. The line is only a
        // heading: the sections still follow.
        if (state.IsAssignableTo(typeof(GameStateWithOfflineIncome))) WriteState("Calculating Offline Income");
        if (state == typeof(RewardedVideoGameState)) WriteState("Reward Video Game State");
        try
        {
            var version = Resources.Get(Const.Settings.BalanceVersion);
            $"Balance Version: {version}".DuvoLabel().Write();
            if (PageIcon.Copy.Click("Copy").Nl()) SetCopyPasteBuffer(version);

            InspectSection(Views);
            InspectSection(Money);
            InspectSection(Income);
            InspectSection(Player);
            InspectSection(Tutorials);
            if (Tutorials.TutorialIsRun) PageIcon.Active.Draw("Tutorial is Active", defaultButtonSize);
            InspectSection(Reports);
            InspectSection(TimeSkips);
            InspectSection(Tasks);
            InspectSection(Charges);
            InspectSection(Resets);
            InspectSection(Localization);
        }
        catch (Exception exception) when (!IsExitGUIException(exception))
        {
            // Takes the place of the sections after the failing one, while those already drawn
            // stay. Exit-GUI exceptions are not caught and pass on to the caller.
            exception.ToString().DuvoLabel().WriteWarning();
        }

        Nl();
    }

    /// <summary>
    /// Chooses by the runtime type of the service, so implementing IOxaCheatPage is enough to move
    /// its cheats to the first page.
    /// </summary>
    private void InspectSection(object service)
    {
        Nl();
        if (service is IOxaCheatPage cheats)
        {
            // Cheats are left out while the page of another service is open, so that this page has
            // the panel to itself.
            if (!InspectingCheats) cheats.InspectCheats();
        }
        else if (service.GetType().ToDuvoStringType().Replace("Service", "").DuvoLabel().IsEntered())
        {
            Nl();
            service.Try_Nested_Inspect();
        }
    }
}
