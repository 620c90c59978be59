namespace Engine.Timing;

/// <summary>Runs one world's routines: each makes one step per frame, and those that wait for the end of the frame one there.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> _routines = [];

    public void Add(Routine routine) => _routines.Add(routine);

    public void Step()
    {
        var frame = Time.FrameCount;
        for (int i = 0, count = _routines.Count; i < count; i++)
        {
            if (!_routines[i].WaitsForEndOfFrame && _routines[i].SteppedInFrame != frame) _routines[i].Step();
        }
    }

    public void StepEndOfFrame()
    {
        for (int i = 0, count = _routines.Count; i < count; i++)
        {
            if (_routines[i].WaitsForEndOfFrame) _routines[i].Step();
        }

        _routines.RemoveAll(static routine => routine.IsDone);
    }
}
