namespace Tarnwick.Utils;

/// <summary>Lets <see cref="PlainJson"/> store an object as its tagged text, for state that JSON cannot hold.</summary>
public abstract class CfgSelfSerializationBase : ICfg, ISerializationHooks
{
    // The name of the field is the name in the stored text.
    [Stored] private CfgData _data;

    public abstract CfgEncoder? Encode();

    public abstract void DecodeTag(string key, CfgData data);

    public virtual void OnBeforeSerialize() => _data = Encode()?.CfgData ?? default;

    public virtual void OnAfterDeserialize() => this.Decode(_data);
}

/// <summary>The same for an object that is a file of its own.</summary>
public abstract class CfgSelfSerializationBaseScriptableObject : CfgSelfSerializationBase;
