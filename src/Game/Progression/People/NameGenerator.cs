namespace Game.Progression.People;

/// <summary>Gives names to the people who have none of their own.</summary>
public interface INameGenerator
{
    /// <summary>A random name of either gender. Names repeat only after all names of the gender were used.</summary>
    NameGenerator.NameData GetRandomName();
}

/// <inheritdoc cref="INameGenerator"/>
public sealed class NameGenerator(ResourceService resources) : INameGenerator, IManualPersistent, IResetable
{
    private Pool _male = new([], []);
    private Pool _female = new([], []);

    /// <summary>Loads before the achievements, which draw names while they load.</summary>
    public int LoadOrder => 0;

    public Type SaveType => typeof(NameGeneratorSaveData);

    /// <summary>"root01" to "root09", then "root10" and so on.</summary>
    public static List<string> NumberedKeys(string root, int count) =>
        [.. Enumerable.Range(1, Math.Max(0, count)).Select(number => $"{root}{number:00}")];

    public NameData GetRandomName() => Rng.Range(0, 2) == 0 ? new(_male.Draw(), Gender.male) : new(_female.Draw(), Gender.female);

    public object GetSave() => new NameGeneratorSaveData
    {
        FreeFullMaleNames = _male.Free,
        UsedFullMaleNames = _male.Used,
        FreeFullFemaleNames = _female.Free,
        UsedFullFemaleNames = _female.Used,
    };

    public void LoadSave(object save)
    {
        var saved = (NameGeneratorSaveData)save;
        _male = new(saved.FreeFullMaleNames ?? [], saved.UsedFullMaleNames ?? []);
        _female = new(saved.FreeFullFemaleNames ?? [], saved.UsedFullFemaleNames ?? []);
        if (_male.IsEmpty || _female.IsEmpty) LoadDefaults();
    }

    public void LoadDefaults()
    {
        _male = new(AllNames(resources, Gender.male), []);
        _female = new(AllNames(resources, Gender.female), []);
    }

    public Task Reset()
    {
        _male.Refill();
        _female.Refill();
        return Task.CompletedTask;
    }

    /// <summary>Every first name of the gender with every surname.</summary>
    internal static List<FullName> AllNames(ResourceService resources, Gender gender)
    {
        var (names, surnames) = gender == Gender.male
            ? (Const.Settings.Achievements.MaleNamesCount, Const.Settings.Achievements.MaleSurnamesCount)
            : (Const.Settings.Achievements.FemaleNamesCount, Const.Settings.Achievements.FemaleSurnamesCount);
        return
        [
            .. from name in NumberedKeys($"name.{gender}.", resources.Get(names))
               from surname in NumberedKeys($"surname.{gender}.", resources.Get(surnames))
               select new FullName(name, surname),
        ];
    }

    /// <summary>A drawn name and the gender that its portrait should have.</summary>
    public sealed record NameData(FullName Name, Gender Gender);

    private sealed record Pool(List<FullName> Free, List<FullName> Used)
    {
        public bool IsEmpty => Free.Count + Used.Count == 0;

        public FullName Draw()
        {
            if (Free.Count == 0)
            {
                TwLog.ChillLogger.LogWarningOnce("No more unique names, using existing ones", "NoMoreNms");
                Refill();
            }
            var index = Rng.Range(0, Free.Count);
            Used.Add(Free[index]);
            Free.RemoveAt(index);
            return Used[^1];
        }

        public void Refill()
        {
            Free.AddRange(Used);
            Used.Clear();
        }
    }
}

/// <summary>The names that are still free and those already used.</summary>
public sealed record NameGeneratorSaveData
{
    // The four lists of plain names are part of the file's format and stay empty.
    public List<string>? FreeMaleNames { get; init; }

    public List<string>? UsedMaleNames { get; init; }

    public List<string>? FreeFemaleNames { get; init; }

    public List<string>? UsedFemaleNames { get; init; }

    public List<FullName>? FreeFullMaleNames { get; init; }

    public List<FullName>? UsedFullMaleNames { get; init; }

    public List<FullName>? FreeFullFemaleNames { get; init; }

    public List<FullName>? UsedFullFemaleNames { get; init; }
}
