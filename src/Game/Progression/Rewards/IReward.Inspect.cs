/*
 * Shows a reward in an inspector under its short description.
 */
namespace Game.Progression.Rewards;

public partial interface IReward : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => GetShortDescription();
}
