/*
 * Adds a page made from a template to a parent object and destroys it on release. The caller keeps
 * the page and must hand it back.
 */
namespace Game.Ui.Consent;

/// <summary>Creates pages from templates on the windows' canvas, but outside the window stack.</summary>
public static class IdfaUiFactory
{
    public static Task<T> CreateDialog<T>(string name) where T : Component
    {
        var windows = Singleton.Get<ViewServiceCanvasCacheProvider>();
        Check.NullException(windows, "There is no canvas for windows yet");
        // The page is made at once; the finished task only lets callers await it.
        return Task.FromResult(CreateViaSceneLink<T>(name, windows.GameObject));
    }

    public static T CreateViaSceneLink<T>(string name, GameObject parent) where T : Component => parent.AddChild(UiPrefabs.Get<T>(name));

    public static async Task<T> CreateViaAddressable<T>(string key, GameObject parent) where T : Component
    {
        var handle = AssetLoader.Load<Func<T>>(key);
        var template = await handle.Task;
        // Released before the check, so that a missing template does not leave the handle held.
        handle.Release();
        Check.NullException(template, $"UiPrefab {key} not found");
        return parent.AddChild(template());
    }

    public static void ReleaseDialog(Component? page) => page?.GameObject.Destroy();
}
