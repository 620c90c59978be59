namespace Engine.Tests;

/// <summary>A fresh world for each test, with the errors that were logged in it.</summary>
public abstract class WorldTest : IDisposable
{
    protected WorldTest()
    {
        Log.Received += entry =>
        {
            if (entry.Level == LogLevel.Error) Errors.Add(entry.Message);
        };
    }

    protected World World { get; } = new();

    protected List<string> Errors { get; } = [];

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected GameObject Show(GameObject tree) => World.Canvas.AddChild(tree);

    protected T Show<T>(T component) where T : Component => World.Canvas.AddChild(component);
}
