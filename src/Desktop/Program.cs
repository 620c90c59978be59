using Engine.Hosting;

var window = new WindowOptions("Start with Nothing") { Icon = "ProgramIcon", Background = Palette.Ink };
return Host.Run(args, "StartWithNothing", window, _ => GameApp.Start());
