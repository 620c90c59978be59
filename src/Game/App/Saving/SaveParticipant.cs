using System.Reflection;

namespace Game.App.Saving;

/// <summary>Turns one service into its entries of the save, and back.</summary>
internal sealed class SaveParticipant(ISaveLoaded service)
{
    private const BindingFlags FieldFlags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly string _name = service.GetType().Name;

    private readonly FieldInfo[] _fields =
        [.. service.GetType().GetFields(FieldFlags).Where(field => field.IsDefined(typeof(PersistentAttribute)))];

    /// <summary>The declared types of the values that are written with type names.</summary>
    public IEnumerable<Type> NamedTypes => _fields.Select(saved => saved.FieldType).Where(type => type.IsInterface)
        .Concat(service is IManualPersistent manual ? [manual.SaveType] : []);

    public void Write(GameSaveDictionary table, SaveJson json)
    {
        // First, because building the save object may still bring fields up to date.
        if (service is IManualPersistent manual) table.Add(_name, json.Write(manual.GetSave(), withTypeNames: true));
        foreach (var field in _fields) table.Add(KeyOf(field), json.Write(field.GetValue(service), field.FieldType.IsInterface));
    }

    /// <summary>False when an entry could not be taken up; the others are restored all the same.</summary>
    public bool Read(ServicesPersistantDataDictionary table, SaveJson json)
    {
        bool intact = true;
        foreach (var field in _fields) intact &= ReadField(field, table, json);
        if (service is IManualPersistent manual) intact &= ReadSaveObject(manual, table, json);
        return intact;
    }

    private bool ReadField(FieldInfo field, ServicesPersistantDataDictionary table, SaveJson json)
    {
        if (!table.TryGetValue(KeyOf(field), out string? text)) return true;
        try
        {
            object? value = json.Read(text, field.FieldType, field.FieldType.IsInterface);
            if (value is null && new NullabilityInfoContext().Create(field).WriteState == NullabilityState.NotNull)
                throw new InvalidDataException("The field needs a value.");
            field.SetValue(service, value);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error($"{KeyOf(field)}:{text}");
            return false;
        }
    }

    private bool ReadSaveObject(IManualPersistent manual, ServicesPersistantDataDictionary table, SaveJson json)
    {
        try
        {
            if (table.TryGetValue(_name, out string? text) && text.IsNonEmpty() && json.Read(text, manual.SaveType, true) is { } save)
                manual.LoadSave(save);
            else
                LoadDefaults(manual);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error("Loading Defaults in " + _name);
            LoadDefaults(manual);
            return false;
        }
    }

    private void LoadDefaults(IManualPersistent manual)
    {
        try
        {
            manual.LoadDefaults();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error("Failed to load Defaults in: " + _name);
        }
    }

    private string KeyOf(FieldInfo field) => $"{_name}/{field.Name}";
}
