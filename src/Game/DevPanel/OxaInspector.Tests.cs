using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

public sealed partial class OxaInspector
{
    private double _testNotationConverter = 12345.098;

    private EnterExitContext TestSections => field ??= new EnterExitContext("DvpTst");

    private void InspectTests()
    {
        using var context = TestSections.StartContext();
        if ("Notation Converter test".DuvoLabel().IsEntered().Nl()) InspectNotation();
        if ("Derrived Types".DuvoLabel().IsEntered().Nl()) InspectRewardClasses();
        if (TestSections.IsAnyEntered) return;

        var hasNotch = CanvasNotchOffset.DebugOffset;
        if ("Force Notch Offset".DuvoLabel().ToggleIcon(ref hasNotch).Nl()) CanvasNotchOffset.DebugOffset = hasNotch;
    }

    private void InspectNotation()
    {
        "Test Value".DuvoLabel().Edit(ref _testNotationConverter).Nl();
        $"NC: {NotationConverter.FormatNumber(_testNotationConverter)}".DuvoLabel().Write_ForCopy().Nl();
        $"TW: {_testNotationConverter.ToReadableString()}".DuvoLabel().Nl();
        $"123.456 : {NotationConverter.FormatNumber(123.456)}".DuvoLabel().Nl();
        "Goal: 7 symbols (dot + space). 4 symbols for number space and two letters ".DuvoLabel().WriteHint();
    }

    private static void InspectRewardClasses()
    {
        var classes = TwSharp.GetTypesAssignableFrom<IReward>();
        Type? chosen = typeof(IReward);
        "Rewards".DuvoLabel().Select(ref chosen, [.. classes], allowInsert: false).Nl();
        if ($"{nameof(IReward)}s To Clipboard".DuvoLabel("The names of all kinds of rewards").Click().Nl())
            SetCopyPasteBuffer(string.Concat(classes.Select(type => type.ToDuvoStringType() + EnvironmentNl)));
    }
}
