using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Lets all tests write numbers in the same way on every machine. Many would write 0.5 as "0,5", or -1 with another minus.</summary>
internal static class TestCulture
{
    [ModuleInitializer]
    internal static void Install() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
