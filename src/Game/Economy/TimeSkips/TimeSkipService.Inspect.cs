using static Tarnwick.Inspect.duvo;

namespace Game.Economy.TimeSkips;

public sealed partial class TimeSkipService : IDUVO
{
    private static readonly TimeSpan LongestSkip = TimeSpan.FromDays(100);

    private int _minutesToSkip = 1;
    private int _secondsToSkip = 1;
    private string _timeLeft = "";

    void IDUVO.Inspect()
    {
        InspectSkip("Skip Minute", TimeSpan.FromMinutes(1));
        InspectSkip("Skip 10 Minutes", TimeSpan.FromMinutes(10));
        InspectSkip("Skip 1 Hour", TimeSpan.FromHours(1));
        InspectSkip("Skip 1 day", TimeSpan.FromDays(1));
        InspectSkip("Skip 10 days", TimeSpan.FromDays(10));

        "Skip Minutes".DuvoLabel(100).Edit(ref _minutesToSkip, 100);
        InspectSkip("Add", TimeSpan.FromMinutes(_minutesToSkip));
        "Skip Seconds ".DuvoLabel(100).Edit(ref _secondsToSkip, 100);
        InspectSkip("Add", TimeSpan.FromSeconds(_secondsToSkip));

        if ("Get time before refresh".DuvoLabel("Until skips can be bought again").Click().Nl())
            _timeLeft = GetTimeLeftBeforeReset().ToOxaString();
        if (_timeLeft != "") $"Time left {_timeLeft}".DuvoLabel().Nl();
        if (!"Refresh Time".DuvoLabel("Skips can be bought again").Click().Nl()) return;

        _cryptalsTimeSkipped = 0;
        _adTimeSkipped = 0;
        _resetTime = 0;
    }

    // A negative skip would wind timers back, and a huge one would fail half-way.
    private void InspectSkip(string name, TimeSpan span)
    {
        if (span <= TimeSpan.Zero || span > LongestSkip) "more than 0, up to 100 days".DuvoLabel().Nl();
        else if (name.DuvoLabel().Click().Nl()) Skip(TimeSkipType.None, span);
    }
}
