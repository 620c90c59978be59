/*
 * Draws the importer's page: first a field for the settings, and once these are chosen, the
 * settings, the importer and the prefab root. The importer is created at the first drawing that
 * has settings and is then kept.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

/// <summary>The page of the importer in the developer's tools.</summary>
/// <param name="prefabRoot">The parent of the imported objects.</param>
public sealed class OxaDesignInspector(DesignImporterSettings? settings, GameObject? prefabRoot) : IDUVO, INeedAttention
{
    private readonly EnterExitContext _context = new();
    private DesignImporterSettings? _settings = settings;
    private GameObject? _prefabRoot = prefabRoot;
    private DesignImporter? _designImporter;

    public void Inspect()
    {
        if (_settings is null)
        {
            "Settings".DuvoLabel().Edit(ref _settings).Nl();
            return;
        }

        // A root that is chosen later does not reach the importer.
        _designImporter ??= new DesignImporter(_settings, _prefabRoot);
        using var context = _context.StartContext();
        // Has to start before the first field, because the check at the end stores the settings if
        // anything drawn in between was changed.
        var changes = ChangeTrackStart();
        "Settings".DuvoLabel().Enter_Inspect(_settings);
        if (!_context.IsAnyEntered)
        {
            if (_settings.Access.Token == "") PageIcon.Warning.Draw(defaultButtonSize);
            if (PageIcon.Refresh.Click("Exchange the client code for a token")) _settings.GenerateToken();
        }

        Nl();
        "Design Importer".DuvoLabel().Enter_Inspect(_designImporter).Nl();
        // While the root is missing, its field also stays visible inside an entered part.
        if (!_context.IsAnyEntered || _prefabRoot.IsMissing()) "Prefab Root".DuvoLabel().Edit(ref _prefabRoot).Nl();
        if (changes) _settings.Store();
    }

    public string? NeedAttention()
    {
        // Comes first, so with both missing only the root is reported.
        if (_prefabRoot.IsMissing()) return "No Prefab Root";
        return _settings is null ? "No Settings" : _settings.NeedAttention();
    }
}
