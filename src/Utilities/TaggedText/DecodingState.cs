namespace Tarnwick.Utils;

/// <summary>What nested decodings inherit from the outer one.</summary>
internal sealed class DecodingState
{
    public bool IgnoreErrors { get; set; }

    /// <summary>The object whose <see cref="ICfgCustom.DecodeInternal"/> is running.</summary>
    public ICfgCustom? CustomTarget { get; set; }
}
