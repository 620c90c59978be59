namespace Tarnwick.Utils;

/// <summary>Lets <see cref="PlainJson"/> store an object as its tagged text, for state that JSON cannot hold.</summary>
public abstract class CfgSelfSerializationBase : ICfg, ISerializationHooks
{
    // The name of the field is the name in the stored text.
    [Stored] private CfgData _data;

    /// <summary>What the object holds after its text could not be read. The text is kept until the object changes.</summary>
    private string? _afterDamage;

    public abstract CfgEncoder? Encode();

    public abstract void DecodeTag(string key, CfgData data);

    public virtual void OnBeforeSerialize()
    {
        var data = Encode()?.CfgData ?? default;
        if (_afterDamage != $"{data}") _data = data;
    }

    public virtual void OnAfterDeserialize()
    {
        // An exception here would make the whole file unreadable that the object is a part of.
        var isRead = Log.Guard(() => this.Decode(_data), this);
        _afterDamage = isRead ? null : Log.Guard(() => $"{Encode()}", otherwise: null, this);
    }
}

/// <summary>An object that is a file of its own, stored as its tagged text.</summary>
public abstract class CfgSelfSerializationBaseScriptableObject : CfgSelfSerializationBase;
