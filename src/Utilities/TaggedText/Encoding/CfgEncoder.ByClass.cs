namespace Tarnwick.Utils;

public sealed partial class CfgEncoder
{
    /// <summary>Writes each element under its class tag.</summary>
    public CfgEncoder Add_Abstract<T>(string tag, List<T>? list) where T : IGotClassTag?, ICfg? =>
        list.IsNullOrEmpty() ? this : AddList(tag, list, (to, element) => to.AddElement(element?.ClassTag ?? NullTag, element));

    public CfgEncoder Add_Abstract<T>(string tag, T? typeTagged) where T : IGotClassTag, ICfg =>
        typeTagged is null ? this : Add(tag, new CfgEncoder().Add(typeTagged.ClassTag, typeTagged));

    // The last parameter is not used here. It is there so that the call looks like the one that decodes, which needs it.
    public CfgEncoder Add<T>(string tag, List<T>? list, TaggedTypes.DerrivedList types) where T : IGotClassTag?, ICfg? =>
        Add_Abstract(tag, list);

    public CfgEncoder Add<T>(string tag, T? typeTagged, TaggedTypes.DerrivedList types) where T : IGotClassTag, ICfg =>
        Add_Abstract(tag, typeTagged);

    public CfgEncoder Add_IfNotEmpty<T>(string tag, List<T>? list, TaggedTypes.DerrivedList types) where T : IGotClassTag?, ICfg? =>
        Add_Abstract(tag, list);

    /// <summary>
    /// Writes each element under the index of its class in the <see cref="DerivedListAttribute"/> of <typeparamref name="T"/>.
    /// </summary>
    public CfgEncoder Add_Derrived<T>(string tag, List<T>? list) where T : ICfg?
    {
        if (list is null) return this;
        if (typeof(T).TryGetDerivedClasses() is { } types) return AddList(tag, list, (to, element) => to.Add(element, types));

        Log.Error("{0} doesn't have Derrived Classes".F(typeof(T)));
        return this;
    }

    public CfgEncoder Add_IfNotEmpty_Derrived<T>(string tag, List<T>? list) where T : ICfg? =>
        list.IsNullOrEmpty() ? this : Add_Derrived(tag, list);

    public CfgEncoder Add(ICfg? element, List<Type> types)
    {
        var index = element is null ? -1 : types.IndexOf(element.GetType());
        return AddElement(index < 0 ? UnrecognizedTag : Decimal(index), element);
    }
}
