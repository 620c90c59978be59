/*
 * Draws a constant in the inspector as text that cannot be edited.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Server;

public sealed partial class DownloadDataFromServer : IDUVO
{
    private const bool IsReleaseBalance = true;

    void IDUVO.Inspect() => $"Is Release Balanca: {IsReleaseBalance}".DuvoLabel().Nl();
}
