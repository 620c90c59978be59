namespace Gallery.Scenes.Windows;

/// <summary>Two popups in the queue: the second one opens when the first one is closed.</summary>
internal sealed class PopupQueueScene : Scene
{
    protected override double Seconds => 1.5;

    protected override IEnumerable<Step> Steps => [new("close the first", () => Game.Tap("Next"), Seconds: 1.5)];

    protected override void Build()
    {
        StartGame(TestGame.Playing);
        Singleton.Get<ViewServiceCanvasCacheProvider>()!.AddTemplate(new WindowTemplate(ViewType.Unknown, () => new Popup()));
        Game.Windows.QueuePopup(new Request("Me first", PopupHost.Corgi));
        Game.Windows.QueuePopup(new Request("I can wait", PopupHost.Cat));
    }

    private sealed class Request(string title, PopupHost host) : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.Unknown;

        public string Title => title;

        public PopupHost Host => host;
    }

    private sealed class Popup : TypedView
    {
        private readonly ActionButton _next = new(ButtonType.Action, "Next, please") { Name = "Next" };
        private PopupFrame _frame = null!;

        public override ViewType Type => ViewType.Unknown;

        protected override GameObject Layout() => _frame = new PopupFrame { HasClose = false, Children = [_next] };

        protected override void FillInternal(ViewData data, ViewContext context)
        {
            var request = (Request)data;
            _frame.TitleWords = request.Title;
            _frame.Host = request.Host;
            HoldPopups();
            BindClick(_next, TryCloseView);
        }
    }
}
