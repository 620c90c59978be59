/*
 * Reports the sender's state for inspection, from the values that the sending loop updates.
 */
namespace Game.Analytics.Sender;

public sealed partial class QuorvaneAnalyticImplementation : IDUVO, INeedAttention
{
    public string? NeedAttention()
    {
        // A failed last request hides the count of clearings, which is reported only while the
        // latest result is Success.
        if (LatestResult != RequestResult.Success) return $"Request result: {LatestResult}";
        return EventsForcedClear > 0 ? $"Events were forcibly cleare {EventsForcedClear} times as there were > {MAX_EVENTS}" : null;
    }

    void IDUVO.Inspect()
    {
        $"Latest Result: {LatestResult}".DuvoLabel().Nl();
        $"Events in process: {PendingCount}".DuvoLabel().Nl();
    }
}
