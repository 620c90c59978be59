namespace Game.Tests.Ui;

/// <summary>
/// How the test of every window opens one whose request needs arguments or a certain state of the game.
/// Derive from it beside that window's own tests; it is found by itself.
/// </summary>
internal abstract class WindowSample
{
    public abstract ViewType Type { get; }

    /// <summary>The sample's data, else that of a request that can be made without arguments, else none.</summary>
    public static ViewData? For(ViewType type, TestGame game) =>
        Instances<WindowSample>().FirstOrDefault(sample => sample.Type == type)?.Data(game)
        ?? Instances<ViewShowRequest>().FirstOrDefault(request => request.ViewType == type);

    /// <summary>Asked before every opening.</summary>
    protected abstract ViewData Data(TestGame game);

    private static IEnumerable<T> Instances<T>() => typeof(T).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(T)))
        .Select(type => type.GetConstructors().FirstOrDefault(made => made.GetParameters().All(parameter => parameter.IsOptional)))
        .OfType<System.Reflection.ConstructorInfo>()
        .Select(constructor => (T)constructor.Invoke([.. constructor.GetParameters().Select(_ => System.Type.Missing)]));
}
