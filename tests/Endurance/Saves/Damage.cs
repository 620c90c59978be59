/*
 * Writes a damaged copy of a known save, loads it and judges what the player sees and keeps. The
 * seed picks the harm, the treatment of the sums and whether there is a backup. RunRound compares
 * possessions, errors and alerts after loading, lets PlayOn use the loaded state, and then
 * restarts to see that no alert comes back. Errors of loading are counted before play, so that
 * later ones can be told apart.
 */
using Game.Screens.Features.BoosterShop;
using Game.Screens.Features.Goals;
using Game.Screens.Features.PhotoFeed;
using Game.Screens.Features.PremiumShop;
using Game.Screens.Main.Career;
using Game.Screens.Main.Shop;

namespace Endurance.Saves;

/// <summary>Damages the save in a new way in each round, every other time without a backup, and continues the game from it.</summary>
internal sealed class Damage : SaveTrial
{
    /// <summary>
    /// Functions rather than objects, so that each round opens its windows with new requests.
    /// </summary>
    private static readonly Func<ViewShowRequest>[] Windows =
    [
        () => new CareerWindowView.Data(), () => new ShopView.Data(), () => new QuestWindowView.Data(), () => new WoolTypedView.Data(),
        () => new PremiumShopWindowView.Data(), () => new BoosterShopWindowView.Data(BoosterType.Health),
    ];

    private static readonly Sums[] SumsInTurn = [Sums.Kept, Sums.Removed, Sums.Kept, Sums.MadeToFit];

    public override int FullCount => 1000;

    protected override void RunRound(TestGame game, int seed, Findings findings)
    {
        // Seeds 0 and 1 take Kept, 2 and 3 Removed, 4 and 5 Kept, 6 and 7 MadeToFit, and 8 starts
        // again. The even seed of each pair has the backup.
        var sums = SumsInTurn[seed / 2 % SumsInTurn.Length];
        var hasBackup = seed % 2 == 0;
        var harm = Harm.To(Save, sums, new Random(seed));
        findings.Count($"damaged: {harm.Kind}");
        findings.Attempt($"--seed {seed} --count 1, {(hasBackup ? "with" : "no")} backup, sums {sums}, {harm.Kind}: {harm.Details}", () =>
        {
            File.WriteAllBytes(game.SavePath, harm.Bytes);
            if (hasBackup) WriteBackup(game);

            var things = Possession.AllOf(game.FinishStartUp());
            var lost = Possession.LostSince(Saved, game);
            var errorsOfLoading = game.Errors.Count();
            var alerts = ReadAlerts(game);
            var isChanged = harm.Changes(Save);
            var message = alerts is [var first, ..] ? first.Text : isChanged ? "nothing" : "nothing, and no entry had changed";
            findings.Count($"sums {sums}, alert: {message}");

            // With MadeToFit, a changed entry alone demands no alert. Plain harm or an error while
            // loading demands one whatever the sums.
            var needsAlert = harm.IsPlain || errorsOfLoading > 0
                || isChanged && (sums == Sums.Kept || sums == Sums.Removed && hasBackup && harm.Kind == Harm.EntryMissing);
            Require(alerts.Count > 0 || !needsAlert, $"There is no alert.\n{game.Errors.FirstOrDefault()}");
            Require(sums != Sums.Kept || !hasBackup || things.SequenceEqual(Whole), "The backup has not restored everything.");
            RequireKept(lost, harm, hasBackup, alerts);

            PlayOn(game);
            Require(ReadAlerts(game.Restart()).Count == 0, $"The next start shows an alert too.\n{game.Errors.LastOrDefault()}");
            // The errors of loading are skipped by their number, so the message shows the first
            // one that came later.
            Require(game.Errors.Count() == errorsOfLoading, $"In play: {game.Errors.ElementAtOrDefault(errorsOfLoading)}");
            Require(alerts.Count == 0 || IsSetAside(game.Close(), harm.Bytes), "The damaged file is gone.");
        });
    }

    private void RequireKept(List<Possession> lost, Harm harm, bool hasBackup, List<LocalizationConst> alerts)
    {
        // Null stands for a file without readable entries; then everything may be lost, but only
        // if there is no backup. Otherwise an entry that still equals the one in Save must keep
        // its possessions, with or without a backup.
        var left = harm.ReadableEntries();
        Require(!alerts.Contains(Texts.UiErrorNewsaveBody) || left is null && !hasBackup, "A new game was started without need.");

        // Only the content of changed entries may be lost, and not even that if the backup has it.
        bool MayBeLost(Possession thing) =>
            left is null ? !hasBackup : left.GetValueOrDefault(thing.Key) != Save[thing.Key] && !(hasBackup && harm.IsPlain);
        Require(lost.TrueForAll(MayBeLost), $"Lost without need: {string.Join(", ", lost.Select(thing => thing.What))}.");
    }

    private static void PlayOn(TestGame game)
    {
        // The steps below are for a created character; without one, the round goes straight to its
        // restart.
        if (!game.Get<IPlayerService>().IsCharacterCreated) return;
        foreach (var request in Windows.Select(create => create())) game.Open(request).Windows.Hide(request.ViewType);

        game.Get<ITimeSkipService>().Skip(TimeSkipType.Cryptal, TimeSpan.FromMinutes(1));
        game.StayAway(TimeSpan.FromDays(2));
        game.Run(1.5);
        var goals = game.Get<IQuestService>();
        var investments = game.Get<IInvestService>();
        var income = game.Get<IMoneyGeneratorService>();
        // ToList ends the query before the first claim, which could change the collection.
        foreach (var goal in goals.Quests.Where(goal => goal.State.Value == QuestState.Completed).ToList()) goals.Claim(goal);
        foreach (var investment in investments.States.ToList()) investments.Claim(investment);

        // NaN fails both conditions, but positive infinity would pass the second alone.
        foreach (var (_, what, amount) in Possession.AllOf(game).Append(new("", "income", income.IncomePerHour.CurrentValue)))
            Require(double.IsFinite(amount) && amount >= 0, $"The player has {amount} {what}.");
    }
}
