using System.Diagnostics.CodeAnalysis;

namespace Game.Economy.Boosters;

/// <summary>Holds every booster and merges those of one type into a single number.</summary>
public interface IBoosterService : IService, IResetable
{
    Observable<(BoosterStateBase State, BoosterType Type)> OnBoosterAdded { get; }

    /// <summary>Fires once in a second in which boosters ran out.</summary>
    Observable<Unit> OnBoosterRemoved { get; }

    /// <summary>Equal ids are not merged: a second purchase adds a second booster.</summary>
    void AddBooster(BoosterStateBase state, BoosterType type);

    /// <summary>The sum of the health or happiness boosters, or the product of those of any other type.</summary>
    double BoostValue(BoosterType type);

    bool TryGet(string id, BoosterType type, [NotNullWhen(true)] out BoosterStateBase? state);
    bool HasState(BoosterPrototype prototype);
    IEnumerable<BoosterData> GetBoostersByType(BoosterType type);

    /// <summary>The timed happiness boosters, then the timed health boosters.</summary>
    IEnumerable<TimerBoosterState> GetTimedBoosterStatesForNotifications();

    /// <summary>The effect line of a story's booster; <paramref name="maxValue"/> is the maximum of the stat it acts on.</summary>
    string GetDescriptionFor(InitializedBooster booster, string goodColor, string badColor, double maxValue);
}
