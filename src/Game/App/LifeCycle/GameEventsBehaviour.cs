namespace Game.App.LifeCycle;

/// <summary>Publishes the engine's callbacks as the streams of <see cref="LifeCycleService"/>.</summary>
internal sealed class GameEventsBehaviour : Component
{
    public Subject<float> Updated { get; } = new();
    public Subject<float> LateUpdated { get; } = new();
    public Subject<bool> FocusChanged { get; } = new();
    public ReactiveProperty<bool> Paused { get; } = new();
    public Subject<bool> Quitting { get; } = new();

    public Subject<float> GuiPassed => field ??= CreateGuiPage();

    protected override void Update() => Updated.OnNext(Time.DeltaTime);

    protected override void LateUpdate() => LateUpdated.OnNext(Time.DeltaTime);

    protected override void OnFocus(bool hasFocus) => FocusChanged.OnNext(hasFocus);

    protected override void OnPause(bool isPaused) => Paused.Value = isPaused;

    protected override void OnQuit() => Quitting.OnNext(true);

    private Subject<float> CreateGuiPage()
    {
        var passed = new Subject<float>();
        GameObject.AddChild(new GuiPage(() => passed.OnNext(Time.DeltaTime)));
        return passed;
    }
}
