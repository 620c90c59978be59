namespace Tarnwick.Utils;

/// <summary>A sparse tree that is stored as tagged text. Decoding starts from an empty tree.</summary>
public abstract class CfgCountlessBase : CountlessBase, ICfgCustom, ICanBeDefaultCfg
{
    internal const string IndexesTag = "inds";
    internal const string LastFreeTag = "last";

    public abstract CfgEncoder Encode();

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key == LastFreeTag) LastFreeIndex = data.ToInt(LastFreeIndex);
    }

    public void DecodeInternal(CfgData data)
    {
        Clear();
        this.DecodeTagsFrom(data);
    }
}
