namespace Game.Tests.Ui;

/// <summary>An empty window of any type. A test decides what happens when it is filled.</summary>
internal sealed class ProbeWindow(ViewType type) : TypedView
{
    private readonly Button _close = new() { Name = "Close", Place = Place.Square(100) };

    public override ViewType Type => type;

    public ProbePart Part { get; } = new();

    public static ViewServiceCanvasCacheProvider Provider => Singleton.Get<ViewServiceCanvasCacheProvider>()!;

    /// <summary>A game without open windows, in which probe windows replace the windows of those types.</summary>
    public static TestGame GameWith(params ViewType[] types)
    {
        var game = TestGame.Playing();
        game.Windows.Hide(ViewType.MainMenuWindowView);
        game.Settle();
        foreach (var type in types) Provider.AddTemplate(new WindowTemplate(type, () => new ProbeWindow(type)));
        return game;
    }

    protected override GameObject Layout() => new() { Children = [Nested(Part), _close] };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_close, TryCloseView);
        (data as Data)?.OnFill?.Invoke(this, context);
    }

    public sealed class Data(ViewType type, Action<ProbeWindow, ViewContext>? onFill = null) : PopUpViewShowRequest
    {
        public override ViewType ViewType => type;

        public Action<ProbeWindow, ViewContext>? OnFill => onFill;
    }
}

internal sealed class ProbePart : OxaInnerView
{
    public Action<ViewContext>? OnFill { get; set; }

    protected override void FillInternal(ViewContext context) => OnFill?.Invoke(context);
}
