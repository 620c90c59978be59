/*
 * Draws a page of nested sections, both where Inspect is called and in a window over the game.
 * OnCreated adds a child whose page callback renders this component in the shared window while
 * showInspectorInTheGameView is on, and the page itself switches that flag. Inspect opens one menu
 * context and InspectExamples a second one for the sections under "Example". Those lead to the
 * window's settings and to a nested component that is searched for or attached on request.
 */
using Tarnwick.Inspect.Guide;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Examples;

/// <summary>Shows how a component draws its page over the game, with the page of another component in it.</summary>
public sealed class Duvokit_ExampleComponent : Component, IDUVO
{
    private readonly EnterExitContext _menuContext = new();
    private readonly EnterExitContext _examplesSubContext = new();
    private bool showInspectorInTheGameView;
    /// <summary>
    /// Null until the search finds a component or the button attaches one. It can outlive the
    /// component, so InspectNested also checks for a destroyed one.
    /// </summary>
    private Duvokit_ExampleNested? someOtherScript;

    // All example components share one window.
    private static GameView.Window OnGUIWindow => World.Local<SharedWindow>().Window;

    public void Inspect()
    {
        Nl();
        // Must be open before the first IsEntered. The using declaration also closes it on the
        // early return below.
        using var menu = _menuContext.StartContext();
        if ("Documentation".DuvoLabel().IsEntered().Nl()) Duvokit_Documentation.Inspect();
        if (!"Example".DuvoLabel().IsEntered().Nl()) return;

        InspectExamples();

        // Sections exclude each other, and this one is only drawn while "Example" is open.
        "I will not be seen".DuvoLabel().IsEntered().Nl();
    }

    protected override void OnCreated() => GameObject.AddChild(new GuiPage(() =>
    {
        // The flag is read each time the page is drawn, so the toggle works without adding or
        // removing the child.
        if (showInspectorInTheGameView) OnGUIWindow.Render(this);
    }));

    private void InspectExamples()
    {
        using var examples = _examplesSubContext.StartContext();
        // The introduction gives way as soon as one of the sections below is entered.
        if (!_examplesSubContext.IsAnyEntered)
        {
            Icon.Debug.Draw(defaultButtonSize);
            " - this icon at the top switches to Default Plexo inspector".DuvoLabel().Nl();
            "Open this script to learn how what code to use to display the elements.".DuvoLabel().WriteHint();
        }

        if ("Inspector in the game view".DuvoLabel().IsEntered().Nl()) InspectWindow();
        if ("Nested Inspect".DuvoLabel().IsEntered().Nl()) InspectNested();
    }

    private void InspectWindow()
    {
        "Inspector visible in the game view".DuvoLabel().Toggle(ref showInspectorInTheGameView).Nl();
        if (!showInspectorInTheGameView) return;

        // A property can't be passed by ref, so a copy is edited and written back only on a
        // change. The window is shared, so the new scale applies to the other example components
        // too.
        var size = OnGUIWindow.Upscale;
        if ("Inspector size".DuvoLabel(70).Edit(ref size, 1, 3).Nl()) OnGUIWindow.Upscale = size;
    }

    private void InspectNested()
    {
        if (!someOtherScript.IsNullOrDestroyed_Obj())
        {
            someOtherScript.Nested_Inspect().Nl();
            return;
        }

        "Nested component not found".DuvoLabel().WriteWarning();
        Nl();
        if ("Search for Component".DuvoLabel().Click())
        {
            someOtherScript = GameObject.Get<Duvokit_ExampleNested>();
            if (someOtherScript is null) Log.Info("One is not attached. Please click Create");
        }

        // The assignment inside the argument keeps the very instance that is attached, so the next
        // draw takes the branch at the top.
        if ("Attach component".DuvoLabel().Click()) GameObject.Add(someOtherScript = new Duvokit_ExampleNested());
    }

    private sealed class SharedWindow
    {
        public GameView.Window Window { get; } = new(upscale: 1);
    }
}

/// <summary>Would make an editor draw the component through its page.</summary>
public sealed class InspectEXAMPLE_DOCDrawer : DUVO_Inspector_Override;
