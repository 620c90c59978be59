/*
 * Names a settings row by its ToString text, such as "Interval = 5".
 */
namespace Game.Data;

public sealed partial record GeneralSettingPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => ToString();
}
