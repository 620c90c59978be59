/*
 * Draws the manager's page, with its running routines and buttons that start examples. The example
 * routine can be run in two ways: added to this manager, which needs UpdateManagedCoroutines calls
 * to advance, or as a task that drives itself. Examples.Main goes through the kinds of yield in
 * turn: a nested routine, requests to go on in the same frame, requests that wait for a task, and
 * work on a worker thread.
 */
using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TwAsync
{
    public sealed partial class TimedCoroutinesManager : IDUVO
    {
        /// <summary>
        /// Kept after the task ends, so that its status or exception stays visible until Clear is
        /// clicked.
        /// </summary>
        private Task? _exampleTask;

        private CollectionInspectorMeta ListMeta => field ??= new CollectionInspectorMeta("Managed Coroutines", showAddButton: false);

        public void Inspect()
        {
            if (!ListMeta.IsAnyEntered) InspectExamples();
            if ("Yield 1 frame".DuvoLabel().Click().Nl()) UpdateManagedCoroutines();
            ListMeta.Edit_List(_running).Nl();
            if (ListMeta.IsAnyEntered) return;

            "They run only while their owner calls UpdateManagedCoroutines in every frame.".DuvoLabel().WriteHint();
            "StartTimedCoroutine needs no owner. TwAsync.Examples shows what a routine can yield.".DuvoLabel().WriteHint();
        }

        private void InspectExamples()
        {
            $"Pool Size: {_pool.Count}".DuvoLabel().Nl();
            // The name is set after Add, because Reset inside it names the routine after its
            // enumerator.
            if ("Run an Example Managed Coroutine".DuvoLabel().Click().Nl()) Add(Examples.Main()).NameForInspector = "Example";
            if (_exampleTask is null)
            {
                if ("Run an Example Task".DuvoLabel().Click().Nl()) _exampleTask = new TimedCoroutine(Examples.Main()).StartTask();
                return;
            }

            $"Task status:{_exampleTask.Status}".DuvoLabel().Write();
            // Only drops the reference; a task that is still running goes on to its end.
            if ("Clear".DuvoLabel().Click().Nl()) _exampleTask = null;
            else if (_exampleTask.Exception is { } exception) exception.Message.DuvoLabel().WriteBig();
        }
    }

    /// <summary>Shows what a timed routine can yield.</summary>
    private static class Examples
    {
        private const int PiDigits = 10_000;

        public static IEnumerator Main()
        {
            yield return Sum();
            for (var i = 0; i < 5; i++)
            {
                Log.Info($"{i}: Frame: {Time.FrameCount}");
                yield return CallAgain("Goes on in this frame if there is time left");
            }

            for (var i = 0; i < 5; i++)
            {
                Log.Info($"With wait {i}. Frame: {Time.FrameCount}");
                // Pause starts as the request is built, and the routine resumes only after it has
                // ended, so the five rounds take at least about 1.5 seconds.
                yield return new TimedCoroutine.CallAgainRequest("Waits for 0.3 seconds", Pause());
            }

            var digits = "";
            // The worker writes the captured variable, and the routine reads it only after the
            // task has completed.
            yield return CallAfter_Thread(() => digits = CalculatePi(PiDigits), "Calculates pi on a worker thread");
            Log.Info($"Done calculating Pi : {digits}");
        }

        private static async Task Pause() => await Wait.RealSeconds(0.3);

        private static IEnumerator Sum()
        {
            Log.Info($"Starting nested coroutine. Frame: {Time.FrameCount}");
            var sum = 0;
            // Adds 0 to 999, so the logged result is 499500 however many frames the 1000 yields
            // are spread over.
            for (var i = 0; i < 1000; i++)
            {
                sum += i;
                yield return CallAgain();
            }

            Log.Info($"Done with nested coroutine. Frame: {Time.FrameCount}; Result: {sum}");
        }

        // Machin's formula: pi = 16 arctan(1/5) - 4 arctan(1/239).
        private static string CalculatePi(int digits)
        {
            // Integer divisions cut off remainders; the spare digits take up that error and are
            // divided away at the end. The text has no decimal point: 2 digits give 314.
            const int SpareDigits = 10;
            var one = BigInteger.Pow(10, digits + SpareDigits);
            return ((16 * ArcTanOfInverse(5, one) - 4 * ArcTanOfInverse(239, one)) / BigInteger.Pow(10, SpareDigits)).ToString();
        }

        /// <summary>
        /// Sums the series 1/x - 1/(3x³) + 1/(5x⁵) and so on, scaled by one. Dividing by -x * x
        /// also flips the sign, and the loop ends when the power is cut to zero. For x = 5 and one
        /// = 1000 the powers are 200, -8 and 0, so the sum is 200 - 2 = 198.
        /// </summary>
        private static BigInteger ArcTanOfInverse(int x, BigInteger one)
        {
            var sum = BigInteger.Zero;
            var power = one / x;
            for (var n = 1; !power.IsZero; n += 2)
            {
                sum += power / n;
                power /= -x * x;
            }

            return sum;
        }
    }
}
