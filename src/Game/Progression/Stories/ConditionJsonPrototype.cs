using Newtonsoft.Json;

namespace Game.Progression.Stories;

/// <summary>A condition as data: the class name of its kind and the text that the kind reads.</summary>
public sealed record ConditionJsonPrototype(string Type, string Value)
{
    /// <summary>Null for an unknown kind. Kinds have no state, so one object of each serves all records of a game.</summary>
    [JsonIgnore]
    public IStoryCondition? Condition => World.Local<Kinds>().Get(Type ?? "");

    /// <summary>A condition of an unknown kind never holds.</summary>
    public bool IsMet() => Condition?.IsMet(this) ?? false;

    public StoryConditionInfo GetInfo() => Condition?.GetInfo(this) ?? new();

    public override string ToString() => $"{Type} {Value}";

    private sealed class Kinds
    {
        private readonly Dictionary<string, IStoryCondition?> _created = [];

        public IStoryCondition? Get(string name) =>
            _created.TryGetValue(name, out var kind) ? kind : _created[name] = DiFactory<IStoryCondition>.Create(name);
    }
}

/// <summary>A kind of condition for stories and their answers.</summary>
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
