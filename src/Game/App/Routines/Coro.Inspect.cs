/*
 * Names the routine in the inspector by the text of its enumerator.
 */
namespace Game.App.Routines;

public sealed partial class Coro : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => _name;
}
