namespace Game.Data.Reports;

/// <summary>What reports say about the machine.</summary>
internal static class DeviceInfo
{
    /// <summary>Null stands for what a desktop program cannot find out.</summary>
    public static IEnumerable<(string Key, object? Value)> Read() =>
    [
        ("deviceName", Environment.MachineName),
        ("deviceType", "Desktop"),
        ("deviceModel", Device.Model),
        ("operatingSystem", Device.OperatingSystem),
        ("operatingSystemFamily", Device.SystemFamily),
        ("processorType", null),
        ("processorCount", Environment.ProcessorCount),
        ("processorFrequency", null),
        ("copyTextureSupport", null),
        ("batteryStatus", null),
        ("batteryLevel", null),
        ("graphicsDeviceName", Graphics.DeviceName),
        ("graphicsDeviceType", "OpenGL"),
        ("graphicsDeviceVendor", Graphics.DeviceVendor),
        ("graphicsMemorySize", null),
        ("graphicsMultiThreaded", false),
        ("graphicsShaderLevel", "330"),
        ("maxTextureSize", Graphics.MaxTextureSize),
        ("renderingThreadingMode", "Direct"),
        ("supports2DArrayTextures", true),
        ("supportsAccelerometer", false),
        ("supportsAsyncCompute", false),
        ("supportsAsyncGPUReadback", false),
        ("supportsGyroscope", false),
        ("supportsVibration", false),
        ("systemMemorySize", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024)),
        ("device_internet_type", Device.HasNetwork ? "wifi" : "no internet"),
    ];
}
