using System.Reflection;

namespace Game.App.Saving.Entries;

/// <summary>Writes and reads the entries of one service.</summary>
internal sealed class SaveParticipant(ISaveLoaded service)
{
    private const BindingFlags FieldFlags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly string _name = service.GetType().Name;

    private readonly (string Key, FieldInfo Field)[] _fields =
    [
        .. service.GetType().GetFields(FieldFlags).Where(field => field.IsDefined(typeof(PersistentAttribute)))
            .Select(field => ($"{service.GetType().Name}/{field.Name}", field)),
    ];

    /// <summary>The declared types of the values that are written with type names.</summary>
    public IEnumerable<Type> NamedTypes => _fields.Select(saved => saved.Field.FieldType).Where(type => type.IsInterface)
        .Concat(service is IManualPersistent manual ? [manual.SaveType] : []);

    /// <param name="lastTextOf">Returns the saved text of an entry, which stays when the new value cannot be written.</param>
    public void Write(SaveWriter writer, Func<string, string?> lastTextOf)
    {
        // Before the fields, because GetSave may still update them.
        if (service is IManualPersistent manual) Write(_name, manual.GetSave, withTypeNames: true);
        foreach (var (key, field) in _fields) Write(key, () => field.GetValue(service), field.FieldType.IsInterface);

        void Write(string key, Func<object?> getValue, bool withTypeNames)
        {
            try
            {
                writer.Add(key, getValue(), withTypeNames);
            }
            catch (Exception exception)
            {
                // One faulty service must not prevent the progress in all others from being saved.
                Log.Exception(exception, key);
                if (lastTextOf(key) is { } text) writer.AddText(key, text);
            }
        }
    }

    public void Read(SaveReader reader, SaveJson json)
    {
        foreach (var (key, field) in _fields) reader.Restore(key, text => ReadField(key, field, text, json));
        if (service is IManualPersistent manual && !reader.Restore(_name, text => ReadSaveObject(manual, text, json))) LoadDefaults(manual);
    }

    private EntryOutcome ReadField(string key, FieldInfo field, string? text, SaveJson json)
    {
        try
        {
            var value = json.Read(text ?? "null", field.FieldType, field.FieldType.IsInterface);
            SavedValues.Verify(value, field);
            field.SetValue(service, value);
            return EntryOutcome.Restored;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error($"{key}:{text}");
            return EntryOutcome.Damaged;
        }
    }

    private EntryOutcome ReadSaveObject(IManualPersistent manual, string? text, SaveJson json)
    {
        try
        {
            if (json.Read(text ?? "", manual.SaveType, withTypeNames: true) is not { } save) return EntryOutcome.Missing;
            SavedValues.Verify(save);
            manual.LoadSave(save);
            return EntryOutcome.Restored;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error("Loading Defaults in " + _name);
            return EntryOutcome.Damaged;
        }
    }

    private void LoadDefaults(IManualPersistent manual)
    {
        if (!Log.Guard(manual.LoadDefaults)) Log.Error("Failed to load Defaults in: " + _name);
    }
}
