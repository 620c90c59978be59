namespace Tarnwick.Utils;

/// <summary>Settings that nested decodings take over from the outer one.</summary>
internal sealed class DecodingState
{
    /// <summary>Not null while errors are ignored.</summary>
    public ErrorSeries? IgnoredErrors { get; set; }

    /// <summary>The object whose <see cref="ICfgCustom.DecodeInternal"/> is running.</summary>
    public ICfgCustom? CustomTarget { get; set; }
}
