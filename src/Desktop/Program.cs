using Engine.Hosting;

var window = new WindowOptions("Start with Nothing") { Icon = "ProgramIcon" };
return Host.Run(args, "StartWithNothing", window, _ => GameApp.Start());
