using DesignImporter.Editor;
using Game.Data.Sheets;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

public sealed partial class OxaInspector
{
    private OxaCheatsPage? _cheatsPage;
    private InspectorServicePage? _servicePage;

    private EnterExitContext Sections => field ??= new EnterExitContext();

    private OxaInspectorBuilding BuildingPage => field ??= new OxaInspectorBuilding();

    private OxaDesignInspector DesignPage => field ??= new OxaDesignInspector(DesignImporterSettings.Load(), ToolMode.DesignRoot);

    private static BootstrapConfig Config =>
        IsPlaying ? BootstrapInstaller.instance.Config : ToolMode.Config.Value ?? new BootstrapConfig();

    // A running game must not read the importer's settings.
    public override string? NeedAttention() =>
        DuvoEditorOnly.IsEditing && DesignPage.TryGetAttentionMessage(out var message) ? message : base.NeedAttention();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (IsPlaying && PaintingGameViewUI && PageIcon.Close.Click("Close")) ShowInspector = false;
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
        if ("Building".DuvoLabel().IsConditionally_Entered(DuvoEditorOnly.IsEditing).Nl()) BuildingPage.Nested_Inspect().Nl();
        if ("Tests".DuvoLabel().IsEntered().Nl()) InspectTests();
        if ("Design".DuvoLabel().IsConditionally_Entered(DuvoEditorOnly.IsEditing).Nl()) DesignPage.Nested_Inspect().Nl();
        if ("Sheet Balance Prototypes".DuvoLabel().IsConditionally_Entered(DuvoEditorOnly.IsEditing).Nl()) DownloaderFromGoogle.Inspect();
        if (Sections.IsAnyEntered) return;

        InspectSpeed();
        if (World.Current.Options.HasEditor) InspectLinks(Config.Links);
        if (!IsPlaying && Config.ShowInspector) "Show Inspector is On from the start".DuvoLabel().WriteWarning();
    }

    // In the tool mode, the switch applies to the next start of a development build.
    private void InspectSpeed()
    {
        var isFast = IsPlaying ? _speedUp : Config.SpeedUpInEditor;
        var wasFast = isFast;
        "Speed Up".DuvoLabel("Will change Time.timeScale to 5").ToggleIcon(ref isFast).Nl();
        if (isFast == wasFast) return;

        if (IsPlaying)
        {
            _speedUp = isFast;
            Time.Scale = isFast ? FastScale : 1;
        }
        else if (ToolMode.Config.Value is { } config)
        {
            ToolMode.Config.Value = config with { SpeedUpInEditor = isFast };
            ToolMode.Config.Store();
        }
    }

    private static void InspectLinks(DeveloperLinks links)
    {
        if (links == new DeveloperLinks()) return;
        if (IsPlaying && !"Links".DuvoLabel().IsFoldout().Nl()) return;

        InspectLink("Bizlark Dev Documentation", links.Documentation);
        InspectLink("Prototypes Sheet", links.PrototypesSheet, "This is where game balance is stored");
        InspectLink("Trello", links.Trello);
        InspectLink("Localization", links.Localization);
    }

    private static void InspectLink(string name, string address, string? toolTip = null)
    {
        if (address.IsNonEmpty()) name.DuvoLabel(toolTip).ClickLink(address).Nl();
    }
}
