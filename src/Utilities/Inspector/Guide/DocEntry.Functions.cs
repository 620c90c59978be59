/*
 * Holds descriptions of library functions as data and draws them for the guide's entries. A
 * FunctionData derives both a hint and a C#-like signature from its ReturnType. InspectInList
 * draws the signature as a clickable row and reports a click through edited, while Inspect draws
 * the full description with each Parameter under it. DocEntry.Inspect passes these records to the
 * list that shows them.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

public abstract partial class DocEntry
{
    /// <summary>
    /// Kinds of result rather than C# types: Changes, Click and State all print as bool in the
    /// signature, and only the hint tells them apart.
    /// </summary>
    protected enum ReturnType { Void, Changes, Click, State, TextToken, ChangesTracker, SameReturnType }

    /// <param name="ExtendsDuvoLabel">Whether it is called on a label.</param>
    protected sealed record FunctionData(string FunctionName, ReturnType ReturnType, bool ExtendsDuvoLabel, string About,
        params Parameter[] Parameters) : IDUVO, IGotReadOnlyName, IDUVO_ListInspect
    {
        private const int RowFontSize = 18;

        // Unlike other blue text, long names wrap.
        private readonly DuvoGuiStyle _rowStyle = new(static () => Styles.ScalableBlueText(RowFontSize).Current with
        {
            Clips = false,
            Wraps = true,
        });

        /// <summary>
        /// A kind without an arm of its own gets the last text, so a new ReturnType needs an arm
        /// here to be explained.
        /// </summary>
        private string Hint => ReturnType switch
        {
            ReturnType.Changes =>
                $"Returns {nameof(ChangesToken)} which can be cast to bool. True if user modified the value {FunctionName}.",
            ReturnType.Click =>
                $"Returns {nameof(ChangesToken)} which can be cast to bool. True if user clicked on the {FunctionName}.",
            ReturnType.State =>
                $"Returns {nameof(StateToken)} which can be cast to bool. True every time if {FunctionName} is being entered or "
                + "folded out.",
            ReturnType.TextToken =>
                "Text token is returned by write functions. Main purpouse is to allow writing .nl() extension at the end of the text.",
            ReturnType.ChangesTracker =>
                $"Returns {nameof(ChangesTracker)} which casts to True if any changes were made between the moment it was Started to the "
                + "moment of the case.",
            ReturnType.SameReturnType =>
                $"{FunctionName} can work as an extension on top of {nameof(ChangesToken)}, {nameof(StateToken)} and {nameof(TextToken)}. "
                + "Will return the same type and value as extended.",
            _ => $"Undocumented {ReturnType}",
        };

        public string GetReadOnlyName()
        {
            var returned = ReturnType switch
            {
                ReturnType.Changes or ReturnType.Click or ReturnType.State or ReturnType.ChangesTracker => "bool",
                ReturnType.SameReturnType => "T",
                _ => "void",
            };
            var parameters = Parameters.Select(parameter => parameter.Name);
            // The label goes first because the function extends it. Click, which has no other
            // parameters, becomes "bool Click(this DuvoLabel label);".
            if (ExtendsDuvoLabel) parameters = parameters.Prepend("this DuvoLabel label");
            return $"{returned} {FunctionName}({string.Join(", ", parameters)});";
        }

        public void InspectInList(ref int edited, int index)
        {
            // The single | draws the text even when the icon was clicked. Without a click edited
            // keeps its value, so a row can't undo another row's choice.
            if (Icon.Enter.Click() | GetReadOnlyName().DuvoLabel(_rowStyle).ClickLabel()) edited = index;
        }

        public void Inspect()
        {
            About.DuvoLabel().WriteBig();
            Hint.DuvoLabel().WriteHint();
            foreach (var parameter in Parameters) parameter.Nested_Inspect().Nl();
        }
    }

    protected sealed record Parameter(string Name, string Description, bool Optional = false) : IDUVO
    {
        public void Inspect()
        {
            (Optional ? $"(Optional) {Name}" : Name).DuvoLabel("Parameter Name", style: Styles.BaldText).Nl();
            using (Indent()) Description.DuvoLabel().WriteBig();
        }
    }
}
