/*
 * Draws groups and timers, both as pages and as list rows. A group's page copies its timings,
 * gives each its percentage and shows them in an order that is kept between draws. A nested group
 * hands its page to the inner group, and its row shows the percentage set by the group around it,
 * so shares relate to the direct parent and not to the whole tree.
 */
using static Tarnwick.Inspect.duvo;
using static Tarnwick.Utils.TwDebug.TimeProfiler.TimerCollectionElements;

namespace Tarnwick.Utils;

public static partial class TwDebug
{
    public static partial class TimeProfiler
    {
        public abstract partial class TimerGroup : IDUVO, IDUVO_ListInspect
        {
            /// <summary>
            /// Passing this number only brings up a warning; timers are still added.
            /// </summary>
            private const int TooManyTimings = 500;

            /// <summary>
            /// The rows in their kept order; null makes the next draw of the list build them again.
            /// </summary>
            private List<Base>? _shown;
            private bool _sortByDuration;

            private CollectionInspectorMeta ListMeta => field ??= CollectionInspectorMeta.Fixed("Timings");

            public void Inspect()
            {
                // A copy, so that the count, the shares and the rows describe the same timers even
                // if others are added meanwhile.
                var timings = Timings.ToList();
                if (!ListMeta.IsAnyEntered && timings.Count > 0) InspectOptions(timings.Count);
                // Asks the group itself and not the copy, because InspectOptions may just have
                // cleared it.
                if (!Timings.Any())
                {
                    "No timings".DuvoLabel().WriteHint();
                    return;
                }

                var shares = timings.NormalizeToPercentage(static timing => timing.GetTotalTicksDuration());
                // Shares are matched to timers by position, so both sequences must keep the order
                // of the copy.
                foreach (var (timing, share) in timings.Zip(shares)) timing.Percentage = share;

                // Sorted only when a timer was added, so that the rows do not jump about while they run.
                if (_shown?.Count != timings.Count)
                    _shown = _sortByDuration ? [.. timings.OrderByDescending(static timing => timing.GetTotalTicksDuration())] : timings;
                ListMeta.Edit_List(_shown).Nl();
            }

            public void InspectInList(ref int edited, int index)
            {
                $"{TwSharp.TicksToReadableString(TotalTicks())} [{Timings.Count()}]".DuvoLabel().Write();
                if (Icon.Enter.Click()) edited = index;
            }

            private void InspectOptions(int count)
            {
                if (count > TooManyTimings) "Maximum Timings Count reached".DuvoLabel().WriteWarning();
                // Dropping the kept rows applies the new order in this same draw.
                if (count > 1 && "Sort by duration.".DuvoLabel().ToggleIcon(ref _sortByDuration).Nl()) _shown = null;
                if (!"Clear".DuvoLabel("Forget all timings?").ClickConfirm("clLog").Nl()) return;

                Clear();
                // Rows are otherwise rebuilt only when the count differs: five timers cleared and
                // five new ones added before the next draw would leave the old five on show.
                _shown = null;
            }
        }

        public static partial class TimerCollectionElements
        {
            public abstract partial class NestedGroup<T> : IDUVO, IDUVO_ListInspect
            {
                private const int NameWidth = 120;

                public void Inspect() => Collection.Inspect();

                public void InspectInList(ref int edited, int index)
                {
                    using (StartColumn(NameWidth))
                        if (GetReadOnlyName().DuvoLabel(style: Styles.RowName).ClickLabel()) edited = index;
                    $"{Percentage} %".DuvoLabel(40).Write();
                    // The inner group gets the same reference and index, so its enter button opens
                    // this row just as a click on the name does.
                    Collection.InspectInList(ref edited, index);
                }
            }

            public abstract partial class ValueBase : IDUVO_ListInspect
            {
                public void InspectInList(ref int edited, int index)
                {
                    if (RunningTicks.Any()) Icon.Wait.Draw("Running", defaultButtonSize);
                    GetReadOnlyName().DuvoLabel().Write();
                }
            }
        }
    }
}
