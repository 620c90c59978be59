namespace Tarnwick.Utils;

/// <summary>The entry points that decode a tagged text into an object.</summary>
public static class CfgDecoderExtensions
{
    public static void Decode(this ICfgDecode? obj, CfgData data)
    {
        var decoding = World.Local<DecodingState>();
        if (obj is ICfgCustom custom && !ReferenceEquals(custom, decoding.CustomTarget))
        {
            using (TwSharp.SetTemporaryValueDisposable(custom, value => decoding.CustomTarget = value, () => decoding.CustomTarget))
                custom.DecodeInternal(data);
            return;
        }

        new CfgDecoder(data).DecodeTagsFor(obj);
        if (obj is ICfgCustom) Log.Error("Decode Full is probably calld from Decode Custom call");
    }

    public static void Decode(this ICfg? obj, Configuration? configuration) => obj.Decode(configuration?.Data ?? default);

    /// <summary>Calls <see cref="ICfgDecode.DecodeTag"/> for each entry; for use inside <see cref="ICfgCustom.DecodeInternal"/>.</summary>
    public static void DecodeTagsFrom(this ICfgCustom obj, CfgData data) => new CfgDecoder(data).DecodeTagsFor(obj);

    /// <summary>A new instance of <paramref name="childType"/> with as much of the source's state as it can read.</summary>
    public static T TryDecodeInto<T>(this ICfg? source, Type childType)
    {
        var instance = (T)Activator.CreateInstance(childType)!;
        if (!typeof(T).IsValueType) ICfgExtensions.TryCopyIcfg(source, instance);
        return instance;
    }
}
