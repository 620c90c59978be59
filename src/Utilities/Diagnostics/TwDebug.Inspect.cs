/*
 * Draws the debugging page: small calculators and tests, views of running coroutines and styles,
 * and the release switch. TwDebug.Inspect fetches a DebugPage from World.Local, and its fields
 * hold the open section, the probabilities and the test seed from one draw to the next. When a
 * section is entered, that section is drawn and the release switch is left out.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TwDebug
{
    /// <summary>Small tools for debugging, and the switch that emulates a release.</summary>
    public static void Inspect() => World.Local<DebugPage>().Inspect();

    private sealed class DebugPage
    {
        private readonly EnterExitContext _sections = new("utlsDbCtx");
        private readonly EncodedJsonInspector _jsonInspector = new();
        private readonly ICfgObjectExplorer _cfgExplorer = new();
        private readonly JsonTest _jsonTest = new();
        private readonly List<Probability> _probabilities = [];
        private int _testSeed = 42;

        public void Inspect()
        {
            // Stays open until the method returns, by either exit, so the section checks below run
            // inside it.
            using var sections = _sections.StartContext();
            if ("Probability Calculator".DuvoLabel().IsEntered().Nl()) InspectProbabilities();
            if ("Random Seed Test".DuvoLabel().IsEntered().Nl()) InspectSeed();
            "Json Inspector".DuvoLabel().Enter_Inspect(_jsonInspector).Nl();
            if ("ICfg Inspector".DuvoLabel().IsEntered().Nl()) _cfgExplorer.Inspect(null);

            var routines = TwAsync.DefaultCoroutineManager;
            $"Managed Coroutines [{routines.GetActiveCoroutinesCount}]".DuvoLabel().Enter_Inspect(routines).Nl();
            if ("Gui Styles".DuvoLabel().IsEntered().Nl()) Styles.Inspect();
            "Json Parcing".DuvoLabel().Enter_Inspect(_jsonTest).Nl();
            if (_sections.IsAnyEntered) return;

            // The getter combines the stored choice with ShowDebugOptions, while the setter
            // changes the stored choice alone.
            var isRelease = IsRelease;
            if ("Release".DuvoLabel().ToggleIcon(ref isRelease).Nl()) IsRelease = isRelease;
        }

        private static void WriteRandomValues(int seed, string label)
        {
            // Seeding covers the loop below and ends with the method. The values come from Rng, so
            // they must be drawn before the disposal.
            using var random = TwMath.RandomBySeedDisposable(seed);
            for (var i = 0; i < 4; i++) $"{label} {i}: {Rng.Value * 100}".DuvoLabel().Nl();
        }

        private void InspectProbabilities()
        {
            // Recalculated before the list is drawn, so an edited chance changes the percentages
            // at the next draw. Zip pairs by position, so the percentages have to be in the list's
            // order.
            var percentages = _probabilities.NormalizeToPercentage(static probability => probability.Chances);
            foreach (var (probability, percentage) in _probabilities.Zip(percentages)) probability.Percentage = percentage;
            "Probabilities".DuvoLabel().Edit_List(_probabilities).Nl();
        }

        // Shows that equal seeds give equal values.
        private void InspectSeed()
        {
            "Seed".DuvoLabel(60).Edit(ref _testSeed).Nl();
            // The second run has to start from the same seed, or the two groups of four values
            // could not be compared.
            WriteRandomValues(_testSeed, "Value");
            WriteRandomValues(_testSeed, "B Value");
        }
    }

    private sealed class Probability : IDUVO_ListInspect
    {
        // The list's page duplicates what is stored.
        [Stored] private string? _name = "";
        /// <summary>
        /// Starts at 1, so a new entry takes part in the calculation at once.
        /// </summary>
        [Stored] private double _chances = 1;

        public double Chances => _chances;

        /// <summary>
        /// Derived from the chances of the whole list and assigned by InspectProbabilities, so it
        /// is not stored.
        /// </summary>
        public int Percentage { get; set; }

        public void InspectInList(ref int edited, int index)
        {
            Edit(ref _name, 120);
            Edit(ref _chances, 60);
            $"= {Percentage}%".DuvoLabel().Write();
        }
    }
}
