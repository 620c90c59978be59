using Newtonsoft.Json;

namespace Game.Progression.Stories;

/// <summary>A condition in a table: the name of the class that checks it, and the text that this class reads.</summary>
public sealed partial record ConditionJsonPrototype(string Type, string Value)
{
    public ConditionJsonPrototype() : this("", "") { }

    /// <summary>Null for an unknown class. The classes have no state, so all records of a game share one object of each.</summary>
    [JsonIgnore]
    public IStoryCondition? Condition => World.Local<Kinds>().Get(Type ?? "");

    /// <summary>A condition of an unknown class never holds.</summary>
    public bool IsMet() => Condition?.IsMet(this) ?? false;

    public StoryConditionInfo GetInfo() => Condition?.GetInfo(this) ?? new();

    public override string ToString() => $"{Type} {Value}";

    private sealed class Kinds
    {
        private readonly Dictionary<string, IStoryCondition?> _created = [];

        public IStoryCondition? Get(string name)
        {
            if (_created.TryGetValue(name, out var existing)) return existing;

            var condition = DiFactory<IStoryCondition>.Create(name);
            _created.Add(name, condition);
            return condition;
        }
    }
}

/// <summary>Checks one type of condition for stories and their answers.</summary>
public interface IStoryCondition
{
    bool IsMet(ConditionJsonPrototype condition);

    StoryConditionInfo GetInfo(ConditionJsonPrototype condition) => new();
}

/// <summary>How a condition is shown beside an answer.</summary>
public sealed record StoryConditionInfo
{
    public SpriteName ConditionSprite { get; init; } = Const.RichSprites.HEALTH;

    public bool IsMet { get; init; }

    public string Value { get; init; } = "";

    public SpriteName IsMetSprite => IsMet ? Const.RichSprites.SUCCESS : Const.RichSprites.FAIL;
}
