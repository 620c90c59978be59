using System.Runtime.Loader;
using Benchmarks.Trials;

/// <summary>The runtime calls this class, by its name, before the entry point of a program that was started for a trial.</summary>
internal static class StartupHook
{
    public static void Initialize()
    {
        // The program has no references to the benchmarks' assemblies.
        var folder = Path.GetDirectoryName(typeof(StartupHook).Assembly.Location)!;
        AssemblyLoadContext.Default.Resolving += (context, name) =>
            Path.Combine(folder, name.Name + ".dll") is var file && File.Exists(file) ? context.LoadFromAssemblyPath(file) : null;
        Host.Starting += Trial.RunAsked;
    }
}
