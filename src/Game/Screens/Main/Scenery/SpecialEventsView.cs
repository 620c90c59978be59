namespace Game.Screens.Main.Scenery;

/// <summary>Decorates the shelf at home on the days around Christmas, Valentine's Day and Halloween.</summary>
public sealed partial class SpecialEventsView : Component
{
    public const string Christmass = "seasons/christmas";
    public const string Valentine = "seasons/valentine";
    public const string Helloween = "seasons/halloween";

    private GameObject? _decoration;

    public static DateTimeRange ChristmassDate
    {
        get
        {
            var year = Clock.Now.Month == 1 ? Clock.Now.Year - 1 : Clock.Now.Year;
            return new(new DateTime(year, 12, 20), new DateTime(year + 1, 1, 8));
        }
    }

    public static DateTimeRange ValentineDate => new(ThisYear(2, 12), ThisYear(2, 15));

    public static DateTimeRange HelloweenDate => new(ThisYear(10, 29), ThisYear(11, 1));

    /// <summary>Loads the decoration if today is within its period, and returns whether it is.</summary>
    public bool Check(string decoration, DateTimeRange period)
    {
        if (!period.IsToday) return false;
        Load(decoration);
        return true;
    }

    public void Load(string decoration)
    {
        Release();
        _decoration = GameObject.AddChild(new GameObject("Decoration")
        {
            Components = [new Image(decoration)],
            Children = [new Image($"{decoration}_lights") { Name = "Lights", Components = [new CelebrationShelfDecorLights()] }],
        });
    }

    public void Release()
    {
        _decoration?.Destroy();
        _decoration = null;
    }

    /// <summary>Loads the Valentine decoration regardless of the date.</summary>
    public Task Fill()
    {
        Load(Valentine);
        return Task.CompletedTask;
    }

    protected override GameObject Layout() => new("SpecialEvents") { Place = Place.TopLeft(680, 860, 280, 130) };

    protected override void OnEnabled() =>
        _ = Check(Christmass, ChristmassDate) || Check(Valentine, ValentineDate) || Check(Helloween, HelloweenDate);

    protected override void OnDisabled() => Release();

    private static DateTime ThisYear(int month, int day) => new(Clock.Now.Year, month, day);

    /// <summary>A period in local time, including both ends.</summary>
    public sealed record DateTimeRange(DateTime From, DateTime Till)
    {
        public bool IsToday => From <= Clock.Now && Clock.Now <= Till;
    }
}
