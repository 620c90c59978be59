using System.Runtime.Loader;
using Benchmarks.Trials;

/// <summary>The runtime calls this, by its name, before the entry point of a program that was launched for a trial.</summary>
internal static class StartupHook
{
    public static void Initialize()
    {
        // The program knows nothing of the test harness.
        var folder = Path.GetDirectoryName(typeof(StartupHook).Assembly.Location)!;
        AssemblyLoadContext.Default.Resolving += (context, name) =>
            Path.Combine(folder, name.Name + ".dll") is var file && File.Exists(file) ? context.LoadFromAssemblyPath(file) : null;
        Host.Starting += Trial.RunAsked;
    }
}
