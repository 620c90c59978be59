/*
 * Opens the window, then starts the game when playing and otherwise the tool mode.
 */
using Engine.Hosting;

var window = new WindowOptions("Start with Nothing") { Icon = "ProgramIcon", Background = Palette.Ink };
return Host.Run(args, "StartWithNothing", window, world =>
{
    if (world.Options.IsPlaying) GameApp.Start();
    else ToolMode.Start();
});
