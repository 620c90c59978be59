using Game.Screens.Features.BoosterShop;
using Game.Screens.Features.Goals;
using Game.Screens.Features.PhotoFeed;
using Game.Screens.Features.PremiumShop;
using Game.Screens.Main.Career;
using Game.Screens.Main.Shop;

namespace Endurance.Saves;

/// <summary>Damages the save in a new way each round, every other time without a backup, and plays on from what is left.</summary>
internal sealed class Damage : SaveTrial
{
    private static readonly Func<ViewShowRequest>[] Windows =
    [
        () => new CareerWindowView.Data(), () => new ShopView.Data(), () => new QuestWindowView.Data(), () => new WoolTypedView.Data(),
        () => new PremiumShopWindowView.Data(), () => new BoosterShopWindowView.Data(BoosterType.Health),
    ];

    private static readonly Sums[] SumsInTurn = [Sums.Kept, Sums.Removed, Sums.Kept, Sums.MadeToFit];

    public override int FullCount => 1000;

    protected override void RunRound(TestGame game, int seed, Findings findings)
    {
        var (sums, hasBackup) = (SumsInTurn[seed / 2 % SumsInTurn.Length], seed % 2 == 0);
        var harm = Harm.To(Save, sums, new Random(seed));
        findings.Count($"damaged: {harm.Kind}");
        findings.Attempt($"--seed {seed} --count 1, {(hasBackup ? "with" : "no")} backup, sums {sums}, {harm.Kind}: {harm.Details}", () =>
        {
            File.WriteAllBytes(game.SavePath, harm.Bytes);
            if (hasBackup) WriteBackup(game);

            var things = Possession.AllOf(game.FinishStartUp());
            var lost = Possession.LostSince(Saved, game);
            int errorsOfLoading = game.Errors.Count();
            var said = ReadAlerts(game);
            var isChanged = harm.Changes(Save);
            var answer = said is [var first, ..] ? first.Text : isChanged ? "nothing" : "nothing, and no entry had changed";
            findings.Count($"sums {sums}, said: {answer}");

            var mustBeTold = harm.IsPlain || errorsOfLoading > 0
                || isChanged && (sums == Sums.Kept || hasBackup && harm.Kind == Harm.EntryMissing);
            Require(said.Count > 0 || !mustBeTold, $"The player is not told.\n{game.Errors.FirstOrDefault()}");
            Require(sums != Sums.Kept || !hasBackup || things.SequenceEqual(Whole), "The backup has not made up for all of it.");
            RequireKept(lost, harm, hasBackup, said);

            PlayOn(game);
            Require(ReadAlerts(game.Restart()).Count == 0, $"The next start complains too.\n{game.Errors.LastOrDefault()}");
            Require(game.Errors.Count() == errorsOfLoading, $"In play: {game.Errors.ElementAtOrDefault(errorsOfLoading)}");
            Require(said.Count == 0 || IsSetAside(game.Close(), harm.Bytes), "The damaged file is gone.");
        });
    }

    private void RequireKept(List<Possession> lost, Harm harm, bool hasBackup, List<LocalizationConst> said)
    {
        var left = harm.ReadableEntries();
        Require(!said.Contains(Texts.UiErrorNewsaveBody) || left is null && !hasBackup, "It began anew without need.");

        // Only what stood in a changed entry may go, and not even that when the backup has all of it.
        bool MayGo(Possession thing) =>
            left is null ? !hasBackup : left.GetValueOrDefault(thing.Key) != Save[thing.Key] && !(hasBackup && harm.IsPlain);
        Require(lost.TrueForAll(MayGo), $"Lost without need: {string.Join(", ", lost.Select(thing => thing.What))}.");
    }

    private static void PlayOn(TestGame game)
    {
        if (!game.Get<IPlayerService>().IsCharacterCreated) return;
        foreach (var request in Windows.Select(create => create())) game.Open(request).Windows.Hide(request.ViewType);

        game.Get<ITimeSkipService>().Skip(TimeSkipType.Cryptal, TimeSpan.FromMinutes(1));
        game.StayAway(TimeSpan.FromDays(2));
        game.Run(1.5);
        var (goals, investments, income) = (game.Get<IQuestService>(), game.Get<IInvestService>(), game.Get<IMoneyGeneratorService>());
        foreach (var goal in goals.Quests.Where(goal => goal.State.Value == QuestState.Completed).ToList()) goals.Claim(goal);
        foreach (var investment in investments.States.ToList()) investments.Claim(investment);

        foreach (var (_, what, amount) in Possession.AllOf(game).Append(new("", "income", income.IncomePerHour.Value)))
            Require(double.IsFinite(amount) && amount >= 0, $"The player has {amount} {what}.");
    }
}
