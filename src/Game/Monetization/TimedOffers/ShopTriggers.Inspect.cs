namespace Oxa.IsActiveInShop;

public sealed partial class LevelTrigger : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"On Level {_level}";
}
