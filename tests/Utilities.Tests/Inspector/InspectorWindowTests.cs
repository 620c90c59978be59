using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

public sealed class InspectorWindowTests : InspectorTest
{
    [Fact]
    public void Help_and_questions_take_the_place_of_the_page_that_opened_them()
    {
        var runs = 0;
        FullWindow.SupportEmail = "help@example.org";
        Page = () =>
        {
            FullWindow.DocumentationClickOpen(() => $"Run {runs} times", "Help").Nl();
            if ("Start".DuvoLabel().Click().Nl()) FullWindow.AreYouSureOpen(Run);
        };
        Tap("Help");
        World.Step();
        Assert.Equal(["Help", "Run 0 times", "OK", "Didn't get the answer you need?  <Write an e-mail>"], Lines);

        Tap("OK", "Start");
        World.Step();
        Assert.Equal(["<NO>  Are you sure?  <YES>", "Click yes to confirm operation"], Lines);
        Tap("YES");
        World.Step();
        Assert.Equal((1, 2), (runs, Lines.Count()));
        Assert.Single(Errors);

        void Run()
        {
            runs++;
            throw new IOException("no disk");
        }
    }

    [Fact]
    public void Help_comes_as_a_text_a_page_or_with_a_link()
    {
        FullWindow.ChatInvite = "https://example.org/chat";
        Page = () =>
        {
            FullWindow.DocumentationClickOpen(() => "drawn help".DuvoLabel().Nl() == default, "Page");
            FullWindow.DocumentationWithLinkClickOpen("More there", "https://example.org/help", tip: "Link");
            FullWindow.WarningDocumentationClickOpen("Careful", "Warning");
            FullWindow.DocumentationWarningClickOpen("Careful", "Plain warning");
            Msg.ToolTip.DocumentationClick();
        };
        (string Button, string Close, string[] Help)[] cases =
        [
            ("Page", "Exit", ["<Exit>", "drawn help"]),
            ("Link", "Got it!", ["More there", "https://example.org/help", "Got it!"]),
            ("Warning", "", ["Warning", "Careful"]),
            ("Plain warning", "", ["Careful"]),
            ("ToolTip", "", ["ToolTip", "What is this?"]),
        ];
        foreach (var (button, close, help) in cases)
        {
            Tap(button);
            World.Step();
            Assert.Equal(help, Lines.Take(help.Length));
            if (button == "Link") Tap("https://example.org/help");
            if (close != "") Tap(close);
            else FullWindow.ClosePopUp();
            World.Step();
            Assert.Single(Lines);
        }

        Assert.Equal([new Uri("https://example.org/help")], ((RecordingShell)World.Options.Shell).Opened);
    }

    [Fact]
    public void A_question_leaves_the_pages_of_other_objects_alone()
    {
        var (other, page) = (new GameView.Window(1), new Titled());
        Show(new GuiPage(() => other.Render(page)));
        Page = () =>
        {
            if ("Start".DuvoLabel().Click()) FullWindow.AreYouSureOpen(() => { });
        };
        Tap("Start");
        World.Step();
        Assert.Equal(["<NO>  Are you sure?  <YES>", "Click yes to confirm operation  Cheats"], Lines);
    }

    [Fact]
    public void A_tooltip_can_be_read_for_a_while_after_the_pointer_has_left()
    {
        Page = () => "Save".DuvoLabel("Writes the file").Click();
        World.Step();
        Pointer.Move(World.FindGui("Save").CanvasRect.Centre);
        World.Run(0.1);
        Pointer.Move(Vector2.One);
        World.Run(0.5);
        Assert.Contains("ToolTip:Writes the file", World.GuiLines());
        World.Run(0.5);
        Assert.DoesNotContain("ToolTip:Writes the file", World.GuiLines());
    }

    [Fact]
    public void The_small_window_is_dragged_but_not_out_of_sight()
    {
        var window = new GameView.Window(1);
        Page = () => { };
        Show(new GuiPage(() => window.Render(new Titled())));
        World.Step();
        var title = World.FindGui("Cheats").CanvasRect.Centre;
        World.Drag(title, new Vector2(2000, -2000));
        World.Step();
        var moved = World.FindGui("Cheats").CanvasRect;
        Assert.InRange(moved.X, title.X, Screen.CanvasWidth);
        Assert.InRange(moved.Top, 0, title.Y);
    }

    [Fact]
    public void Two_worlds_share_no_focus_foldout_question_or_style()
    {
        Page = () =>
        {
            "Fold".DuvoLabel().IsFoldout().Nl();
            Icon.Delete.ClickConfirm("tag", "Delete it?").Nl();
        };
        Tap(">Fold [Show]", "Delete it?");
        Styles.ScalableBlueText(30);

        using var other = new World();
        var window = new GameView.Window(2.5f);
        other.Canvas.AddChild(new GuiPage(() => window.Render(this)));
        other.Run(0.1);
        Assert.Equal([">Fold [Show]", "<Delete it?>"], other.GuiLines().Take(2));
        Assert.Equal((14, ""), (Styles.ScalableBlueText(14).Current.FontSize, FocusedName));
    }

    private sealed class Titled : IDUVO, IGotReadOnlyName
    {
        public string GetReadOnlyName() => "Cheats";

        public void Inspect() { }
    }
}
