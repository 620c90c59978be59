using System.Reflection;

namespace Game.Data.Checks;

/// <summary>Every general setting has a key in <see cref="Const"/> and a value of the key's type.</summary>
internal sealed class SettingsCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var keys = KeysIn(typeof(Const)).ToDictionary(key => key.ValueKey);
        foreach (var (setting, check) in report.Rows(tables.GeneralSettingsPrototype))
        {
            var key = keys.GetValueOrDefault(setting.ID);
            if (!check.Require(key is not null, "no key of Const has this id; mend its spelling or remove the row")) continue;
            check.Succeeds(() => key!.Validate(setting.Value),
                $"'{setting.Value}' does not suit a {key!.GetType().Name}; write one that does");
        }
    }

    private static IEnumerable<Const.Settings.Key.IKey> KeysIn(Type group) => group.ContainsGenericParameters ? [] :
    [
        .. group.GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(field => field.GetValue(null)).OfType<Const.Settings.Key.IKey>(),
        .. group.GetNestedTypes().SelectMany(KeysIn),
    ];
}
