/*
 * Offers copy and paste options for this value, then writes its length unless it is null.
 */
namespace Tarnwick.Utils;

[Serializable]
public partial struct CfgData : IDUVO
{
    public void Inspect()
    {
        duvo.CopyPaste.InspectOptionsFor(ref this);
        if (_value is not null) $"{_value.Length} characters".DuvoLabel().Write();
    }
}
