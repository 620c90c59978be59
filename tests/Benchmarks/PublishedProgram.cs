using System.Reflection;

namespace Benchmarks;

/// <summary>Publishes the game to a folder of its own, which is deleted at the end.</summary>
internal sealed class PublishedProgram : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("published-");

    public PublishedProgram()
    {
        var project = typeof(Subject).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == "Desktop");
        Subject.OutputOf(new("dotnet", ["publish", project.Value!, "--disable-build-servers", "-o", _folder.FullName]));
    }

    public string Path => System.IO.Path.Combine(_folder.FullName, Subject.ProgramName);

    public void Dispose() => _folder.Delete(recursive: true);
}
