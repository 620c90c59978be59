using static Game.Data.Const.Settings.TimeSkip;

namespace Game.Economy;

/// <summary>The general settings that the economy's rules depend on fit together.</summary>
internal sealed class EconomySettingsCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var cycle = Const.Settings.SecondsRealTimeInCycle;
        Row(cycle).Require(tables.Get(cycle) * Const.Values.CYCLES_PER_HOUR == TimeSpan.SecondsPerHour,
            "set it to 5: rates per hour and the lengths of boosters count on that");

        var skippable = tables.Get(MaxTimeSkipsForCryptals) * tables.Get(CryptalSkipTimeSeconds)
            + tables.Get(AdTimeSkipMax) * tables.Get(VideoSkipTimeSeconds);
        Row(RefreshTimeSeconds).Require(tables.Get(RefreshTimeSeconds) > skippable,
            $"skips shorten this wait and are unlimited unless it is above {skippable}");

        Row(JobIdRequired).Id(tables.JobsPrototype, $"{tables.Get(JobIdRequired)}");

        RowCheck Row(Const.Settings.Key.IKey key) => report.Row(tables.GeneralSettingsPrototype.FileName, key.ValueKey);
    }
}
