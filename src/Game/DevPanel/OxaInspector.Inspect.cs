using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

using Icon = Tarnwick.Inspect.Icon;

public sealed partial class OxaInspector
{
    private OxaCheatsPage? _cheatsPage;
    private InspectorServicePage? _servicePage;

    private EnterExitContext Sections => field ??= new EnterExitContext();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (IsPlaying && PaintingGameViewUI && Icon.Close.Click("Close")) ShowInspector = false;
        "Cheats".DuvoLabel().Nl();
        if (IsPlaying && !Sections.IsAnyEntered)
        {
            _cheatsPage ??= new OxaCheatsPage(_container!);
            _cheatsPage.Nested_Inspect();
            if (_cheatsPage.InspectingCheats) return;

            Line();
        }

        Nl();
        if ("Services".DuvoLabel().IsConditionally_Entered(IsPlaying).Nl())
        {
            _servicePage ??= new InspectorServicePage(_container!);
            _servicePage.Nested_Inspect();
        }

        if ("Utils".DuvoLabel().IsEntered().Nl()) TwUtils.InspectAllUtils();
        if ("Tests".DuvoLabel().IsEntered().Nl()) InspectTests();
        if (!Sections.IsAnyEntered) InspectSpeed();
    }

    private void InspectSpeed()
    {
        var wasSpedUp = _speedUp;
        "Speed Up".DuvoLabel("Will change Time.timeScale to 5").ToggleIcon(ref _speedUp).Nl();
        if (_speedUp != wasSpedUp && IsPlaying) Time.Scale = _speedUp ? FastScale : 1;
    }
}
