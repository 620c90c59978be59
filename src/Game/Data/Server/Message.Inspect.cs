/*
 * Draws a message and its log in the inspector. In a list, a message takes one row whose button
 * opens the full view. That view nests the MessageLog, which adds the request only when one was
 * stored.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Server;

public abstract partial class Message<TResponse> : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => Path;

    void IDUVO.Inspect()
    {
        // A property cannot be passed by ref, so a local copy is edited and written back only
        // after a change.
        var outcome = ResponseResultType;
        if ("Result Type".DuvoLabel(90).Edit_Enum(ref outcome).Nl()) ResponseResultType = outcome;
        MessageLog.Nested_Inspect();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        if (PageIcon.Enter.Click("Inspect")) edited = index;
        if (ResponseResultType == MessageResponseResultType.Success) PageIcon.Done.Draw(defaultButtonSize);
        else if (ResponseResultType == MessageResponseResultType.UnknownError) PageIcon.Question.Draw(defaultButtonSize);
        else $"{ResponseResultType}".DuvoLabel(120).Write();
        Path.DuvoLabel().Write();
    }
}

public sealed partial class MessageLog : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Result Code: {ResultCode}".DuvoLabel().Nl();
        "Result String".DuvoLabel().Write_ForCopy_Big(ResultString, showCopyButton: true).Nl();
        if (Request is not { } request) return;

        request.Url.DuvoLabel().Write_ForCopy().Nl();
        "Response".DuvoLabel().Write_ForCopy_Big(request.Response).Nl();
    }
}
