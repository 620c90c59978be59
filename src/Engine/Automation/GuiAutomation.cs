namespace Engine.Automation;

/// <summary>Reads and uses the pages of the GUI as a person would.</summary>
public static class GuiAutomation
{
    private const int MostWheelSteps = 200;

    extension(World world)
    {
        /// <summary>
        /// What the pages show, line by line, with two blanks between the controls of a row. A field reads [text], a toggle ☑ or ☐
        /// and its caption, a slider (0.5), the chosen tab •name, and a picture &lt;its tooltip or name&gt;.
        /// </summary>
        public List<string> GuiLines()
        {
            var rows = new List<List<GuiControl>>();
            foreach (var control in world.GuiControls().OrderByDescending(control => control.GameObject.CanvasRect.Centre.Y))
            {
                if (rows is [.., [var first, ..] row] && IsBeside(control, first)) row.Add(control);
                else rows.Add([control]);
            }

            return [.. rows.Select(static row => string.Join("  ", row.OrderBy(Left).Select(static control => control.Description)))];

            static float Left(GuiControl control) => control.GameObject.CanvasRect.X;
        }

        /// <summary>
        /// The first control with that text, also as <see cref="GuiLines"/> reads it, or else with that tooltip or focus name, or with a
        /// text that begins like this.
        /// </summary>
        public GameObject FindGui(string text)
        {
            var controls = world.GuiControls();
            var found = controls.Find(control => control.Text == text && control.IsInteractive)
                ?? controls.Find(control => control.Text == text || control.Description == text)
                ?? controls.Find(control => control.Tooltip == text || control.FocusName == text)
                ?? controls.Find(control => control.Text.StartsWith(text, StringComparison.Ordinal));
            return found?.GameObject ?? throw new KeyNotFoundException($"No control says '{text}':\n{string.Join('\n', world.GuiLines())}");
        }

        /// <summary>Taps the control of that text, tooltip or focus name, and scrolls to it first where that is needed.</summary>
        public void TapGui(string text) => world.TapGui(world.FindGui(text));

        /// <summary>The buttons with that picture and their tooltips, from top to bottom.</summary>
        /// <param name="picture">Null for all controls that react to clicks or keys.</param>
        public List<(GameObject Button, string Tooltip)> FindGuiPictures(string? picture) =>
        [
            .. world.GuiControls().Where(control => control.IsInteractive && (picture is null || control.PictureName == picture))
                .Select(static control => (control.GameObject, control.Tooltip ?? ""))
                .OrderByDescending(static button => button.GameObject.CanvasRect.Centre.Y),
        ];

        /// <inheritdoc cref="TapGui(World, string)"/>
        public void TapGui(GameObject control)
        {
            for (var step = 0; step < MostWheelSteps && !world.CanReach(control); step++)
            {
                if (control.Parent?.GetInParents<GuiScrollView>() is not { GameObject: var view }) break;
                var isAbove = control.CanvasRect.Centre.Y > view.CanvasRect.Centre.Y;
                Pointer.Wheel(view.CanvasRect.Centre, isAbove ? 0.5f : -0.5f);
                world.Run(0.1);
            }

            world.Tap(control);
        }

        private List<GuiControl> GuiControls()
        {
            world.Enter();
            world.Canvas.LayOutNow();
            var controls = world.Canvas.GetAllInChildren<GuiControl>();
            controls.RemoveAll(static control => control.Description.Length == 0);
            return controls;
        }
    }

    private static bool IsBeside(GuiControl control, GuiControl other)
    {
        var rect = control.GameObject.CanvasRect;
        var room = other.GameObject.CanvasRect;
        return MathF.Abs(rect.Centre.Y - room.Centre.Y) < MathF.Max(rect.Height, room.Height) / 2;
    }
}
