namespace Tarnwick.Utils;

/// <summary>Settings that nested decodings take over from the outer one.</summary>
internal sealed class DecodingState
{
    public bool IgnoreErrors { get; set; }

    /// <summary>The object whose <see cref="ICfgCustom.DecodeInternal"/> is running.</summary>
    public ICfgCustom? CustomTarget { get; set; }
}
