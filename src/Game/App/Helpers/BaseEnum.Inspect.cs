namespace Game.App.Helpers;

public partial class BaseEnum : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => Name;
}
