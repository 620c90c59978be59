namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A dropdown of the scene's objects or the assets of that type. The first entry empties the reference.</summary>
    private static ChangesToken SelectObject<T>(ref T? obj, Type type, bool allowSceneObjects) where T : class
    {
        var found = EditorObjects.Find(type, allowSceneObjects);
        var names = found.Select(static candidate => candidate.GetNameForInspector()).Prepend("None").ToArray();
        var index = obj is null ? 0 : found.IndexOf(obj) + 1;
        var wasOpen = DuvoEditorOnly.IsNextFoldedOut;
        var isChosen = Select(ref index, names);
        if (IsFoldedOut && !wasOpen) EditorObjects.ForgetAssets();
        if (!isChosen) return ChangesToken.False;

        FoldInNow();
        obj = index == 0 ? null : (T)found[index - 1];
        return ChangesToken.True;
    }

    private static class EditorObjects
    {
        private static readonly string[] TextTypes = [TwFile.TEXT_FILE_TYPE, TwFile.BYTES_FILE_TYPE, ".json"];

        public static List<object> Find(Type type, bool inScene)
        {
            if (type == typeof(GameObject)) return inScene ? [.. SceneObjects()] : [];
            if (type.IsAssignableTo(typeof(Component)))
                return inScene ? [.. SceneObjects().SelectMany(static owner => owner.Components).Where(type.IsInstanceOfType)] : [];

            // Looking for them in every frame would take too long.
            var known = World.Local<Assets>().ByType;
            if (!known.TryGetValue(type, out var found)) known[type] = found = [.. FindAssets(type)];
            return found;
        }

        /// <summary>Lets a dropdown that was just opened also offer the files that were saved since the last one.</summary>
        public static void ForgetAssets() => World.Local<Assets>().ByType.Clear();

        // Without the pages, whose objects change with every list that they show.
        private static IEnumerable<GameObject> SceneObjects() => World.Current.Root.Descendants().Where(static target => !Gui.Owns(target));

        private static IEnumerable<object> FindAssets(Type type)
        {
            if (type == typeof(Sprite)) return Sprite.Keys.Order().Select(Sprite.Get);
            if (type == typeof(AudioClip)) return AudioClip.Keys.Order().Select(AudioClip.Get);
            if (type != typeof(TextAsset) && type != typeof(object)) return [];

            return Directory.EnumerateFiles(AssetFolder.Root, "*", SearchOption.AllDirectories)
                .Where(path => TextTypes.Contains(Path.GetExtension(path))).Order().Select(path => new TextAsset(path));
        }

        private sealed class Assets
        {
            public Dictionary<Type, List<object>> ByType { get; } = [];
        }
    }
}
