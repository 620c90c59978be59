/*
 * Walks the node tree depth first and builds each object before its children, because they are
 * placed within it. GenerateNode starts the walk and catches its failures; GenerateNode_Internal
 * handles one node and calls itself for the children. PrepareRoot must run first, as it sets the
 * offset that SetPosition subtracts. The shared Process carries the progress out to the panel and
 * the request to stop back in.
 */
namespace DesignImporter.Editor;

/// <summary>
/// Builds objects from the nodes of a design: one for each node that shows something or has children. Colours and outlines are not taken
/// over.
/// </summary>
public sealed partial class DesignNodeGenerator(DesignImporter importer)
{
    /// <summary>
    /// Filled only for a UI kit. GenerateAllNodes creates a new generator for each run, so a
    /// picture that failed is tried again in the next one.
    /// </summary>
    private readonly Dictionary<string, Sprite?> _spritesByPath = [];
    /// <summary>
    /// The design's root position, which turns the absolute boxes of the nodes into positions
    /// relative to that root.
    /// </summary>
    private Vector2 _offset;
    private GameObject? _root;

    private static DesignProcessInfo Process => DesignProcessInfo.Current;

    private DesignImporterSettings Settings => importer.Settings;

    /// <summary>Objects that were built before a failure stay.</summary>
    public async Task GenerateNode(Node node, GameObject? root)
    {
        using var progress = Process.ShowProgressDisposable();
        _root = root;
        // Clears an earlier request to stop, which would otherwise end this run at its first node.
        Process.TaskCancelRequested = false;
        try
        {
            await GenerateNode_Internal(node, parent: null);
        }
        catch (Exception exception)
        {
            // Caught here so that the settings are stored after a failure too.
            Log.Exception(exception, "the import of a design");
        }

        Settings.Store();
        Process.Title = "Done";
    }

    /// <param name="parent">Null for the root of the design.</param>
    private async Task GenerateNode_Internal(Node node, GameObject? parent)
    {
        // Checked at each node. After a stop the loops of the parents go on, but each remaining
        // child returns here at once.
        if (Process.TaskCancelRequested)
        {
            Process.Title = "Cancelled";
            Process.Info = node.Name ?? "";
            return;
        }

        Process.CurrentNode++;
        if (node.BranchNeedsToBeSkipped)
        {
            Process.Title = $"Skipping {node.Name}";
            // The node itself was counted above, so only the rest of its branch is added: for a
            // GetCount of 5, first 1 and then 4.
            Process.CurrentNode += node.GetCount() - 1;
            return;
        }

        Process.Title = node.Name ?? "";
        Process.Info = "Preparing";
        var isRoot = parent.IsMissing();
        // The root gets an object even if it shows nothing, because the others hang below it.
        if (isRoot) parent = PrepareRoot(node);
        else if (!node.HasSprite && node.Type != NodeType.TEXT && node.Children.IsNullOrEmpty()) return;

        var generated = new GameObject();
        SetPosition(parent!, generated, node.AbsoluteBoundingBox);
        // Must follow SetPosition, since it reads the place set there and expresses it with other
        // anchors.
        if (!isRoot) SetConstraints(parent!, generated, node.Constraints);
        // Comes before the check for text, so a text node that has a sprite becomes a picture and
        // not a Label.
        if (node.HasSprite)
        {
            Process.Info = $"Render And Apply {node.Name}";
            await AddSprite(node, generated);
        }
        else if (node.Type == NodeType.TEXT) AddText(node, generated);
        else generated.Name = isRoot ? Settings.FrameName : node.GetReadOnlyName();

        if (node.Children.IsNullOrEmpty()) return;

        foreach (var child in node.Children) await GenerateNode_Internal(child, generated);
        // Runs after the children are done, so a group whose only content was empty groups is
        // removed as well.
        if (node.Type == NodeType.GROUP && generated.Children.Count == 0) Remove(generated);
    }

    // Destroy alone would leave it in its parent until the end of the frame, and that group would not count as empty.
    private static void Remove(GameObject generated)
    {
        generated.SetParent(null);
        generated.Destroy();
    }

    private GameObject PrepareRoot(Node node)
    {
        // GenerateNode catches this and logs it; no object has been built by then.
        if (_root.IsMissing() || !_root.IsWithin(World.Current.Canvas))
            throw new InvalidOperationException("The prefab root is not on the canvas; choose another one.");

        // A root without a box gives an offset of zero, so the boxes of its descendants are used
        // as they are.
        _offset = node.AbsoluteBoundingBox?.GetPosition() ?? default;
        _root.CanvasPosition = Vector2.Zero;
        return _root;
    }

    private async Task AddSprite(Node node, GameObject generated)
    {
        if (!node.TryGetFullAssetsPathPath(out var path))
        {
            generated.Name = node.GetReadOnlyName();
            return;
        }

        var sprite = await FindSprite(node, path);
        // Added even without a sprite, so that the object keeps its place and its name tells which
        // path is missing.
        generated.Add(new DesignImage(sprite) { Fit = ImageFit.Stretch });
        generated.Name = sprite is null ? $"Missing Sprite: {path}" : $"[i] {sprite.Name.AddSpacesInsteadOfCapitals()}";
    }

    /// <summary>
    /// Outside a UI kit it only looks for a stored sprite. For a UI kit it downloads at most once
    /// per path and run, unless the texture of the remembered sprite has been disposed since.
    /// </summary>
    private async Task<Sprite?> FindSprite(Node node, string path)
    {
        if (!Settings.IsUIKit) return node.TryLoadSprite(importer, out var stored) ? stored : null;

        // Also remembers failures, so that each picture is downloaded only once.
        if (_spritesByPath.TryGetValue(path, out var known) && known is not { Texture.IsDisposed: true }) return known;

        Process.Info = $"Loading image {node.Name}";
        var sprite = await node.LoadAndSaveImage(importer);
        _spritesByPath[path] = sprite;
        return sprite;
    }
}
