namespace Tarnwick.Utils;

/// <summary>Reads its tagged text entry by entry and ignores keys that it does not know.</summary>
public interface ICfgDecode
{
    void DecodeTag(string key, CfgData data);
}

/// <summary>Can be written as tagged text and read back.</summary>
public interface ICfg : ICfgDecode
{
    /// <summary>A new encoder with the object's entries, or null when nothing is to be written.</summary>
    CfgEncoder? Encode();
}

/// <summary>Receives its whole text at once; <see cref="CfgDecoderExtensions.DecodeTagsFrom"/> then feeds it the entries.</summary>
public interface ICfgCustom : ICfg
{
    void DecodeInternal(CfgData data);
}

/// <summary>Knows when it holds nothing worth saving.</summary>
public interface ICanBeDefaultCfg : ICfg
{
    bool IsDefault { get; }
}

/// <summary>Names the tag under which it wants to be stored.</summary>
public interface ITaggedCfg : ICfg
{
    string TagForConfig { get; }
}

/// <summary>Has a tag in <see cref="TaggedTypes"/>, from which the decoder finds its class.</summary>
public interface IGotClassTag
{
    string ClassTag { get; }
}

/// <summary>The classes that a list of the marked base may hold. An element is stored under the index of its class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class DerivedListAttribute(params Type[] derivedTypes) : Attribute
{
    public IReadOnlyList<Type> DerivedTypes { get; } = derivedTypes;
}

/// <summary>The four bones that move a vertex, and their weights.</summary>
public readonly record struct BoneWeight(int Index0, int Index1, int Index2, int Index3, Vector4 Weights);
